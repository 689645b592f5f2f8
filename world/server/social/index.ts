import type { Feature } from '../feature';
import { chat } from './chat';

export const social: readonly Feature[] = [chat];
