/** Frames per second in which the animations of tips are timed. */
export const FRAME_RATE = 30;
export const SECONDS_PER_MINUTE = 60;
export const SECONDS_PER_HOUR = 60 * SECONDS_PER_MINUTE;
export const SECONDS_PER_DAY = 24 * SECONDS_PER_HOUR;
export const MS_PER_SECOND = 1000;
export const MS_PER_MINUTE = 60 * MS_PER_SECOND;
export const MS_PER_HOUR = 60 * MS_PER_MINUTE;
export const MS_PER_DAY = 24 * MS_PER_HOUR;
/** The server's days and clock times are those of UTC+8, wherever the device is. */
export const SERVER_ZONE_MS = 8 * MS_PER_HOUR;
