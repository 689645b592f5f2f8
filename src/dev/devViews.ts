import { ActorGalleryDlg } from './actors/ActorGalleryDlg';
import { ComponentGalleryDlg } from './gallery/ComponentGalleryDlg';
import { GalleryButtons } from './gallery/GalleryButtons';
import { GalleryChoices } from './gallery/GalleryChoices';
import { GalleryChatCell, GalleryLists, GalleryNoticeCell } from './gallery/GalleryLists';
import { GalleryMotion } from './gallery/GalleryMotion';
import { GalleryTexts } from './gallery/GalleryTexts';
import { GrowthGalleryDlg, GrowthGallerySkillTip, GrowthGallerySuccessDlg } from './growth/GrowthGalleryDlg';
import { ItemGalleryDlg } from './items/ItemGalleryDlg';
import { MessageGalleryDlg } from './MessageGalleryDlg';
import { SampleCellView, SampleDlg } from './SampleDlg';

/** Views for who develops the game; they are there in development only. */
export const devViews = {
  ActorGalleryDlg,
  ComponentGalleryDlg,
  GalleryButtons,
  GalleryChatCell,
  GalleryChoices,
  GalleryLists,
  GalleryMotion,
  GalleryNoticeCell,
  GalleryTexts,
  GrowthGalleryDlg,
  GrowthGallerySkillTip,
  GrowthGallerySuccessDlg,
  ItemGalleryDlg,
  MessageGalleryDlg,
  SampleCellView,
  SampleDlg,
};
