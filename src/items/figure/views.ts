/*
 * Exports the avatar widget by name and adds it to `ViewClasses`.
 */
import { WgtAvatarView } from './WgtAvatarView';

export const views = { WgtAvatarView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
