/**
 * The 2D engine as the game sees it. Import it as `#engine`; nothing outside this folder reaches further in.
 * Units: design points, degrees, milliseconds. A node of ours holds a Pixi container and is none.
 */

export { EventDispatcher, type Method } from './EventDispatcher';
export { reportError, setErrorReporter } from './errors';
export { type Callback, Handler, runCallback } from './Handler';

// ---------------------------------------------------------------- time

export { callLater, clearCallLater, runCallLater } from './callLater';
export { now, setClock } from './clock';
export { Ease, type Easing } from './Ease';
export { stepFrame } from './frameLoop';
export { Timeline } from './Timeline';
export { Tween, type TweenOptions } from './Tween';
export { timers } from './timers';

// ---------------------------------------------------------------- display tree

export { BlurFilter, ColorMatrixFilter, type Filter } from 'pixi.js';
export { GlowFilter } from 'pixi-filters/glow';
export { Box } from './Box';
export { DisplayNode, type Point, type Rectangle } from './DisplayNode';
export { device } from './device';
export { FrameSprite } from './FrameSprite';
export { Graphics } from './Graphics';
export { NodeEvent } from './NodeEvent';
export { PictureGroup } from './PictureGroup';
export type { PointerInput } from './PointerInput';
export { type StageOptions, stage } from './Stage';
export { type BadgeStyle, UIComponent } from './UIComponent';

// ---------------------------------------------------------------- resources

export {
  LoadError,
  type LoadOptions,
  type LoadTicket,
  loader,
  type ResourceRequest,
  type ResourceType,
} from './Loader';
export { SoundChannel, type SoundOptions, soundManager } from './soundManager';
export { Texture } from './Texture';

// ---------------------------------------------------------------- widgets

export { BitmapFont, type BitmapFontFile } from './BitmapFont';
export { ButtonBase } from './ButtonBase';
export { ClippedTextureSprite } from './ClippedTextureSprite';
export { type HtmlStyle, HtmlText } from './HtmlText';
export { ImageBase } from './ImageBase';
export { type Align, alignShareOf, Label, type VerticalAlign } from './Label';
export { LayoutBox } from './LayoutBox';
export { createLayer, ListBase, type ListCell } from './ListBase';
export { Panel } from './Panel';
export { ProgressBar, siblingSkin } from './ProgressBar';
export { ScrollBar } from './ScrollBar';
export { Skeleton } from './skeleton/Skeleton';
export { SkeletonTemplate } from './skeleton/SkeletonTemplate';
export { TextInput } from './TextInput';
export { TextSprite } from './TextSprite';
export { formatText } from './text/formatText';
export type { HtmlLine } from './text/layoutHtml';

// ---------------------------------------------------------------- layouts

export { componentTypes, createComp, type LayoutNode, LayoutReferences, runtimeClasses } from './createComp';
