import { MessageGalleryDlg } from './MessageGalleryDlg';

/** Views for who develops the game; they are there in development only. */
export const devViews = { MessageGalleryDlg };
