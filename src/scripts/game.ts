/*
 * Starts the game as soon as this script runs.
 */
import { bootGame } from '../game/bootGame';

bootGame();
