/*
 * Gathers view classes under their own names and adds those in `views` to the global `ViewClasses`
 * type.
 */
import { ActorSkillView } from './ActorSkillView';
import { AvatarView } from './AvatarView';
import { PartnerGiftPopView } from './PartnerGiftPopView';

export const views = { PartnerGiftPopView };

/** Without a layout of their own. */
export const components = { ActorSkillView, AvatarView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
