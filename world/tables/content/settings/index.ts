import { gameConf } from './gameConf';
import { msgCodeKey } from './msgCodeKey';
import { openTypeKey } from './openTypeKey';
import { soundCommonKey } from './soundCommonKey';
import { codeTextKey } from './texts';

/** The plain objects of the configuration file. */
export const settings = { gameConf, openTypeKey, msgCodeKey, soundCommonKey, codeTextKey };
