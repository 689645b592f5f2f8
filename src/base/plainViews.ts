import { CellView } from './component/CellView';
import { View } from './View';

/** Views that are nothing but their layout. */

export class GuideView extends View {}
export class PathFindView extends View {}
export class UserInfoPropsCellView extends CellView {}
