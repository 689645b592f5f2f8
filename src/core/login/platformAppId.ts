import { config } from '#app';
import { platformSdk } from '../../shell/platformSdk';

/** Under which application the login server looks for the account's servers. */
export function platformAppId(): string {
  return platformSdk.serverGroup || config.DEFAULT_PLATFORM;
}
