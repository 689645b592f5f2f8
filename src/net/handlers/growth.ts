/*
 * Passes pushes about skills, ranks, rings, diagrams and artifacts to the managers that keep them.
 */
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';

const RING_BADGE = 125;

export const growthHandlers: Handlers = {
  onSnowLotusInfoNtf({ id, level, exp, combat }) {
    gameGlobal.manager.skill.setSnowLotusInfo(id, level, exp, combat);
  },

  onMilitaryRankStatusNtf({ currRank, status }) {
    gameGlobal.manager.military.setMilitaryRankData(currRank, status, true);
  },

  onRingNtf({ hasUnlocked }) {
    const { ring, badge } = gameGlobal.manager;
    // While the ring feature is closed the push is dropped, so its badge cannot appear early.
    if (ring.isOpen) badge.changeBadge(RING_BADGE, hasUnlocked);
  },

  onGossipNtf({ gossips, setIds }) {
    // The player's diagrams are updated before the manager takes the active sets.
    gameGlobal.manager.player.me.updateDiagrams(gossips);
    gameGlobal.manager.diagram.updateActiveSetsInfo(setIds);
  },

  onArtifactSummonLogNtf({ logs }) {
    gameGlobal.manager.artifactSummon.onArtifactLogNtf(logs);
  },
};
