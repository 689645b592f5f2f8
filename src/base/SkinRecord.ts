import type { LayoutNode, ResourceRequest } from '#engine';

/** What a view can be told about one of its components; `on<Name><Kind>` is the method that hears it. */
export type EventKind =
  'click' | 'select' | 'cellClick' | 'cellChildClick' | 'render' | 'inputChange' | 'change' | 'link';

/** One view of `login_views.json` or `game_views.json`. Paths name fields of the view, joined by points. */
export interface SkinRecord {
  uiView?: LayoutNode | string;
  uiEvent?: Record<string, EventKind[]> | string;
  uiOpen?: Record<string, string>;
  uiGuide?: Record<string, number | string>;
  uiResMap?: (string | ResourceRequest)[];
}

export type SkinMap = Record<string, SkinRecord>;
