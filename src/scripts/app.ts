/** Messages, settings and the sender of dots, on the page for all scripts after this one. */
import * as app from '#app';
import * as messages from '#pb';

Object.assign(globalThis, messages, { api: {} }, app);
