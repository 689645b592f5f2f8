import type { Feature } from '../feature';
import { chat } from './chat';
import { mail } from './mail';
import { players } from './players';
import { profile } from './profile';

export const social: readonly Feature[] = [chat, mail, players, profile];
