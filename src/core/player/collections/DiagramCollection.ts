/*
 * Keeps the diagram pieces by key and sends one event for both red points after each whole batch,
 * so listeners find the records already changed.
 */
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { DiagramItem } from './DiagramItem';
import { KeyedCollection } from './KeyedCollection';

/** Red points of pieces to activate and of better pieces. */
const diagramBadges = [36, 33];

export class DiagramCollection extends KeyedCollection<DiagramItem, pb.Gossip> {
  constructor() {
    super(DiagramItem);
  }

  override updateData(raw: pb.Gossip | readonly pb.Gossip[], remove = false): void {
    super.updateData(raw, remove);
    eventBus.event(GameEvent.BADGE_UPDATE, diagramBadges);
  }
}
