import type { ActorFactories, SceneThingFactories } from './types';

/** The classes of the actors put themselves here when the game starts; tests put fakes here. */
export const actorFactories: Partial<ActorFactories> = {};

/** The same for what is no actor; what is missing is not shown. */
export const sceneThingFactories: Partial<SceneThingFactories> = {};
