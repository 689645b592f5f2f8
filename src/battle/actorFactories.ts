import type { ActorFactories } from './types';

/** The classes of the actors put themselves here when the game starts; tests put fakes here. */
export const actorFactories = {} as ActorFactories;
