// Builds for the page what has changed. A process of its own, as a running one never sees a module anew.
import { prepareClient } from './prepare';

await prepareClient();
