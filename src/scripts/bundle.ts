import { boot } from '../game/boot';

boot();
