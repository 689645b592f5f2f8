import { availableParallelism } from 'node:os';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { builtTests } from './tools/builtTests.ts';

const allTests = ['src/**/*.test.ts'];
const timeZones = [
  { timezoneId: 'UTC', include: allTests },
  // What reads a calendar has to be right where players live, too.
  {
    timezoneId: 'Asia/Shanghai',
    include: ['src/shell/time/*.test.ts', 'src/core/**/*.test.ts', 'src/**/*.days.test.ts'],
  },
  // Far west of the servers only the clocks are of interest.
  { timezoneId: 'America/Los_Angeles', include: ['src/shell/time/*.test.ts'] },
];

/** Each page and each process keeps about two cores busy. */
const maxWorkers = Math.max(1, Math.floor(availableParallelism() / 2));

/** For machines that do other things as well: no test should take a fraction of it. */
const patience = {
  maxWorkers,
  testTimeout: 300_000,
  hookTimeout: 300_000,
  expect: { poll: { timeout: 120_000 } },
};

export default defineConfig({
  test: {
    browser: { connectTimeout: 300_000 },
    projects: [
      {
        plugins: [builtTests()],
        test: {
          ...patience,
          name: 'client',
          include: allTests,
          setupFiles: ['tools/testFont.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 720, height: 1280 },
            instances: timeZones.map(({ timezoneId, include }) => ({
              browser: 'chromium' as const,
              name: `client ${timezoneId}`,
              include,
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
          ...patience,
          name: 'node',
          include: ['world/**/*.test.ts', 'tools/**/*.test.ts'],
          environment: 'node',
          // A Wednesday morning without a war, whenever the tests run.
          env: { WORLD_TIME: process.env.WORLD_TIME ?? '2027-01-13T10:00+08:00' },
          setupFiles: ['tools/retries.ts'],
          // Many of them play in real browsers side by side: a fault shows twice, a hiccup of the machine once.
          retry: 1,
        },
      },
    ],
  },
});
