/** Steps whatever moves with the time of the battle. */
interface FrameDriver {
  addItem(item: { update(): void }): void;
  removeItem(item: { update(): void }): void;
}

/** What all of a battle reads of its time, and a few switches of the running battle. */
export const BattleClock = {
  /** Actors but the main role that are shown in full in this frame. */
  actorNum: 0,
  /** Ms of the local clock when the present frame of the battle began; stands still between battles. */
  tickTime: 0,
  /** Skills with an area hit only the locked target. */
  forceSingle: false,
  /** The next command phase ends with a sort of the actor layer. */
  isSortActorScene: false,
  /** The battle puts it here when the game starts. */
  driver: null as FrameDriver | null,
};
