import { MessageGalleryDlg } from './MessageGalleryDlg';
import { SampleDlg } from './SampleDlg';

/** Views for who develops the game; they are there in development only. */
export const devViews = { MessageGalleryDlg, SampleDlg };
