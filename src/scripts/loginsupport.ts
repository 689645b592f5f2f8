/** Operations that built-in types get before any of the game runs. */
import { installBuiltinExtensions } from '../shell/builtinExtensions';

installBuiltinExtensions();
