import type { Feature } from '../feature';
import { chat } from './chat';
import { mail } from './mail';
import { players } from './players';

export const social: readonly Feature[] = [chat, mail, players];
