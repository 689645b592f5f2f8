import type { Feature } from '../feature';
import { chat } from './chat';
import { mail } from './mail';

export const social: readonly Feature[] = [chat, mail];
