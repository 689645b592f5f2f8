/*
 * Supplies JavaScript as strings that `tools/play.ts` installs before the page's own scripts run.
 * `frameScript` has to be among them, since `onceAtRest` in `findScript` compares its
 * `drawnFrames` with the frame at which a place last changed. For a tap, `centerToTap` finds the
 * node, remembers its dialog, and yields a place only once the node takes taps, isn't waiting for
 * a cover to go, and has rested; `hasReached` then compares the dialog that was hit. This state is
 * global to the page, so only one target can be awaited at a time. `noGuideScript` and
 * `drawScript` poll until the client has created what they change.
 */
import type { LayerId } from '../src/shell/UILayer';

/** Counts the frames and rests before each: without a graphics card a client at full rate takes two cores. */
export const frameScript = (pauseMs: number): string => `{
  const nextFrame = globalThis.requestAnimationFrame.bind(globalThis);
  globalThis.drawnFrames = 0;
  globalThis.requestAnimationFrame = (callback) => {
    const draw = (time) => {
      drawnFrames++;
      callback(time);
    };
    if (${pauseMs}) setTimeout(nextFrame, ${pauseMs}, draw);
    else nextFrame(draw);
  };
}`;

/**
 * The numbers are pasted into the text of `findScript` when this module loads, because code in the
 * page can't reach a constant of this one. `LayerId` is imported as a type only, so nothing of the
 * client is loaded for it; `satisfies` lets the compiler compare names and values with it instead.
 * In `closeScreens` they become `[2, 5]`, the layers emptied without exception, and then `1`,
 * where `HomeDlg` is passed as the `until` of the removal. A layer that isn't listed here is left
 * alone by `closeScreens`.
 */
const layers = { main: 1, popup: 2, system: 5 } as const satisfies Partial<typeof LayerId>;

/**
 * Runs in the page: finds a component by the path "LoginDlg.startGameContext.btnStart", a cell of a list by
 * "[3]", or whatever shows a text.
 */
export const findScript = `
globalThis.__name = (use) => use; // tsx names the functions that it sends
globalThis.findComponent = (path) => {
  const [viewName, ...fields] = path.split('.');
  const dialogs = ui.manager.getDialogs(engine.runtimeClasses.get(viewName)) ?? [];
  return fields.reduce((node, field) => {
    const index = /^\\[(\\d+)\\]$/.exec(field);
    return index ? node?.getCell(Number(index[1])) : node?.[field] ?? node?.getChildByName?.(field);
  }, dialogs.at(-1));
};
globalThis.isOpen = (viewName) => ui.isDialogOpen(engine.runtimeClasses.get(viewName));
globalThis.closeScreens = () => {
  for (const layer of [${layers.popup}, ${layers.system}]) ui.manager.removeAll(ui.manager.getLayer(layer));
  ui.manager.removeAll(ui.manager.getLayer(${layers.main}), { until: findComponent('HomeDlg') });
};
globalThis.centerOf = (path) => (globalThis.ui ? centerOfNode(findComponent(path)) : null);
globalThis.centerToTap = (path) => {
  const node = globalThis.ui && findComponent(path);
  if (node) watchTaps();
  wantedDialog = dialogOf(node);
  return onceAtRest(node && takesTaps(node) && !waitsForCover(node) ? centerOf(path) : null);
};
/** A person has to see a thing before he taps it. */
globalThis.onceAtRest = (place) => {
  if (place?.x !== lastPlace?.x || place?.y !== lastPlace?.y) restsSince = drawnFrames;
  lastPlace = place;
  return drawnFrames > restsSince && !isUnseen(place) ? place : null;
};
globalThis.isUnseen = (place) => {
  if (!place || !globalThis.engine) return false;
  const { stage } = engine;
  const { left, top, width } = stage.canvas.getBoundingClientRect();
  const scale = stage.width / width;
  return stage.isUnseen((place.x - left) * scale, (place.y - top) * scale);
};
globalThis.lastPlace = null;
globalThis.restsSince = 0;
globalThis.coveredSince = 0;
/** Rewards and messages go by themselves; whatever stays longer is tapped as a player would. */
globalThis.waitsForCover = (node) => {
  if (!isCovered(node)) coveredSince = 0;
  else coveredSince ||= performance.now();
  return coveredSince > 0 && performance.now() - coveredSince < 3000;
};
globalThis.centerOfText = (text) => (globalThis.engine ? centerOfNode(findText(engine.stage, text)) : null);
globalThis.findText = (node, text) => {
  for (const child of [...node.children].reverse()) {
    const found = child.visible && findText(child, text);
    if (found) return found;
  }
  return String(node.text ?? node.innerHTML ?? '').includes(text) ? node : null;
};
globalThis.takesTaps = (node) =>
  !node || (node.mouseEnabled && !hasJustTakenOne(node) && takesTaps(node.parent));
globalThis.isCovered = (node) => {
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  const isWithin = (inner, outer) => inner === outer || (inner ? isWithin(inner.parent, outer) : false);
  const target = engine.stage.findPointerTarget(x, y);
  return Boolean(target) && !isWithin(target, node) && !isWithin(node, target);
};
/** Whether the last tap went into the dialog that was looked at, not into something that came meanwhile. */
globalThis.hasReached = () => hasClicked && tappedDialog === wantedDialog;
globalThis.dialogOf = (node) => (!node?.parent || node.doPopupEffect || node.parent.layer ? node : dialogOf(node.parent));
globalThis.hasClicked = false;
globalThis.tappedDialog = globalThis.wantedDialog = null;
globalThis.watchTaps = () => {
  engine.stage.hook('down', globalThis, ({ target }) => {
    hasClicked = false;
    tappedDialog = dialogOf(target);
  });
  engine.stage.hook('click', globalThis, () => (hasClicked = true));
  globalThis.watchTaps = () => {};
};
globalThis.hasJustTakenOne = ({ $lastClickTime = 0, minClickDuration }) =>
  engine.now() - $lastClickTime < (minClickDuration ?? engine.UIComponent.minClickDuration);
globalThis.centerOfNode = (node) => {
  if (!node || node.destroyed || !node.displayed) return null;
  for (let up = node; up; up = up.parent) if (!up.visible) return null;
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  const canvas = engine.stage.canvas.getBoundingClientRect();
  const scale = canvas.width / engine.stage.width;
  return { x: canvas.left + x * scale, y: canvas.top + y * scale };
};`;

/** The switch comes with the client's scripts, long before anybody has logged in. */
export const noGuideScript = `
const waitForSwitches = setInterval(() => {
  if (!globalThis.gameGlobal?.debug) return;
  clearInterval(waitForSwitches);
  gameGlobal.debug.guide = false;
}, 20);`;

/** Draws so often at most, and when `drawStage` is called: without a graphics card drawing takes longer than all else. */
export const drawScript = (pauseMs: number): string => `
const waitForRenderer = setInterval(() => {
  const { renderer, root } = globalThis.engine?.stage ?? {};
  if (!renderer) return;
  clearInterval(waitForRenderer);
  const render = renderer.render;
  let drawnAt = 0;
  renderer.render = (scene) => {
    const isScreen = scene === root;
    if (isScreen && performance.now() < drawnAt + ${pauseMs}) return;
    if (isScreen) drawnAt = performance.now();
    render.call(renderer, scene);
  };
  globalThis.drawStage = () => render.call(renderer, root);
}, 5);`;
