/**
 * The 2D engine as the game sees it. Import it as `#engine`; nothing outside this folder reaches further in.
 * Units: design points, degrees, milliseconds. A node of ours holds a Pixi container and is none.
 */

export { EventDispatcher, type Method } from './EventDispatcher';
export { reportError, setErrorReporter } from './errors';
export { type Callback, Handler, runCallback } from './Handler';

// ---------------------------------------------------------------- time

export { callLater, clearCallLater, runCallLater } from './time/callLater';
export { now, setClock } from './time/clock';
export { Ease, type Easing } from './time/Ease';
export { stepFrame } from './time/frameLoop';
export { Timeline } from './time/Timeline';
export { Tween, type TweenOptions } from './time/Tween';
export { timers } from './time/timers';

// ---------------------------------------------------------------- stage: the canvas, its size and its pointers

export { device } from './stage/device';
export type { PointerInput } from './stage/PointerInput';
export { type StageOptions, stage } from './stage/Stage';

// ---------------------------------------------------------------- display: nodes and what they draw

export { BlurFilter, ColorMatrixFilter, type Filter } from 'pixi.js';
export { GlowFilter } from 'pixi-filters/glow';
export { Box } from './display/Box';
export { ClippedTextureSprite } from './display/ClippedTextureSprite';
export { DisplayNode, type Point, type Rectangle } from './display/DisplayNode';
export { FrameSprite } from './display/FrameSprite';
export { Graphics } from './display/Graphics';
export { NodeEvent } from './display/NodeEvent';
export { PictureGroup } from './display/PictureGroup';
export { type BadgeStyle, UIComponent } from './display/UIComponent';

// ---------------------------------------------------------------- resources

export { BitmapFont, type BitmapFontFile } from './resources/BitmapFont';
export {
  LaterPriority,
  LoadError,
  type LoadOptions,
  type LoadTicket,
  loader,
  type ResourceRequest,
  type ResourceType,
} from './resources/Loader';
export { SoundChannel, type SoundOptions, soundManager } from './resources/soundManager';
export { Texture } from './resources/Texture';
export { Wish } from './resources/Wish';

// ---------------------------------------------------------------- text

export { formatText } from './text/formatText';
export { GlyphSprite } from './text/GlyphSprite';
export { type HtmlStyle, HtmlText } from './text/HtmlText';
export { type Align, alignShareOf, Label, type VerticalAlign } from './text/Label';
export type { HtmlLine } from './text/layoutHtml';
export { TextInput } from './text/TextInput';
export { TextSprite } from './text/TextSprite';

// ---------------------------------------------------------------- skeletons

export { Skeleton } from './skeleton/Skeleton';
export { SkeletonTemplate } from './skeleton/SkeletonTemplate';

// ---------------------------------------------------------------- widgets, and the layouts that place them

export { ButtonBase } from './widgets/ButtonBase';
export {
  componentTypes,
  createComp,
  type LayoutNode,
  LayoutReferences,
  runtimeClasses,
} from './widgets/createComp';
export { ImageBase } from './widgets/ImageBase';
export { LayoutBox } from './widgets/LayoutBox';
export { createLayer, ListBase, type ListCell } from './widgets/ListBase';
export { Panel } from './widgets/Panel';
export { ProgressBar, siblingSkin } from './widgets/ProgressBar';
export { ScrollBar } from './widgets/ScrollBar';
