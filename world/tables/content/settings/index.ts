import { moduleId } from '../../moduleIds';
import { codeTextKey } from './codeTextKey';
import { gameConf } from './gameConf';
import { msgCodeKey } from './msgCodeKey';
import { soundCommonKey } from './soundCommonKey';

/** The plain objects of the configuration file. */
export const settings = { gameConf, openTypeKey: moduleId, msgCodeKey, soundCommonKey, codeTextKey };
