import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';

const timeZones = ['UTC', 'Asia/Shanghai'];

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'client',
          include: ['src/**/*.test.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 720, height: 1280 },
            instances: timeZones.map((timezoneId) => ({
              browser: 'chromium' as const,
              name: `client ${timezoneId}`,
              provider: playwright({
                launchOptions: { executablePath: process.env.CHROMIUM },
                contextOptions: { timezoneId },
              }),
            })),
          },
        },
      },
      {
        test: {
          name: 'node',
          include: ['world/**/*.test.ts', 'tools/**/*.test.ts'],
          environment: 'node',
          testTimeout: 60_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
