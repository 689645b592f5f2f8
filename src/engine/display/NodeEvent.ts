/** Names of the events that nodes raise; "link" and "change" belong to widgets. */
export const NodeEvent = {
  DOWN: 'down',
  UP: 'up',
  MOVE: 'move',
  OVER: 'over',
  OUT: 'out',
  CLICK: 'click',
  RIGHT_CLICK: 'rightclick',
  WHEEL: 'wheel',
  RESIZE: 'resize',
  DISPLAY: 'display',
  UNDISPLAY: 'undisplay',
  REMOVED: 'removed',
  CHANGE: 'change',
  FOCUS: 'focus',
  BLUR: 'blur',
  /** Of the stage: the page was hidden or shown. */
  VISIBILITY_CHANGE: 'visibilitychange',
  LINK: 'link',
  LOADED: 'loaded',
  COMPLETE: 'complete',
  STOPPED: 'stopped',
  ERROR: 'error',
  PROGRESS: 'progress',
  END: 'end',
  /** Of skeletons: a moment that the animation marks. */
  LABEL: 'label',
} as const;

const pointerEvents: ReadonlySet<string> = new Set([
  NodeEvent.DOWN,
  NodeEvent.UP,
  NodeEvent.MOVE,
  NodeEvent.OVER,
  NodeEvent.OUT,
  NodeEvent.CLICK,
  NodeEvent.RIGHT_CLICK,
  NodeEvent.WHEEL,
]);

export function isPointerEvent(type: string): boolean {
  return pointerEvents.has(type);
}
