/** Configuration tables and settings; import it as `#data`. */
export { Data } from './Data';
export { rowsOf } from './rowsOf';
export { codeTextKey, gameConf, msgCodeKey, openTypeKey, soundCommonKey } from './settings';
