/** What the app script puts on the page for the scripts after it; import it as `#app`. */
import { DotSender } from './platform/DotSender';

export { type Config, config } from './config';

export const quillodot = new DotSender();
