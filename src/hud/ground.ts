import type { Props } from '../base/layout';
import { fill, picture } from '../base/theme';

/** Darkens the map behind texts, so that they can be read. For layouts. */
export const ground = (props: Props = fill) => picture('common/img_heidi.png', props);
