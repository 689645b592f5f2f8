/*
 * Binds a phone through the manager against a mocked platform that accepts one number with one
 * captcha. A wrong captcha must leave the phone unbound, and the right one must bind it.
 */
import { expect, it, vi } from 'vitest';
import { stepFrame } from '#engine';
import { platformSdk } from '../../shell/platform/platformSdk';
import type { SdkResult } from '../../shell/platform/sdk/tarvo';
import { installUi } from '../../shell/ui';
import { PlatformManager } from './PlatformManager';

it('binds a phone with the captcha that was sent to it, where the platform asks for one', async () => {
  const toast = vi.fn();
  installUi({ toast } as never);
  vi.spyOn(platformSdk, 'sendMobileCaptcha').mockImplementation(async (_, hear) =>
    hear?.({ code: 0 } as SdkResult),
  );
  // Quiet calls fail as well as wrong captchas, so just an open call with the right pair succeeds.
  const bind = vi
    .spyOn(platformSdk, 'bindPhone')
    .mockImplementation(async (hear, isQuiet, mobile, captcha) => {
      const isKnown = !isQuiet && mobile === '13800138000' && captcha === '4711';
      hear?.({ code: isKnown ? 0 : -1 } as SdkResult);
    });
  // The platform itself keeps answering no, so the final "true" has to come from what the manager
  // heard in the callback.
  vi.spyOn(platformSdk, 'getIsBindPhone').mockReturnValue(false);
  const manager = new PlatformManager();

  await manager.sendMobileCaptcha('13800138000');
  // The message is queued and appears with the next frame.
  stepFrame(16);
  expect(toast.mock.calls[0]?.[0]).toBe('验证码发送成功');
  await manager.checkInfoToBinding('13800138000', '1234');
  expect(manager.checkBindingState()).toBe(false);
  await manager.checkInfoToBinding('13800138000', '4711');
  expect(manager.checkBindingState()).toBe(true);
  // Two captchas were entered, but the platform is asked four times in all.
  expect(bind).toHaveBeenCalledTimes(4);
});
