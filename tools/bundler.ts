import type { InlineConfig, Rolldown } from 'vite';

// The bundler's threads can keep a process for ever that has done all its work. To exit waits for none of them.
process.once('beforeExit', () => process.exit());

/** Loads the bundler only when there is something to build: that alone takes longer than the rest of a second start. */
export async function bundle(config: InlineConfig): Promise<Rolldown.RolldownOutput[]> {
  const { build } = await import('vite');
  return (await build(config)) as Rolldown.RolldownOutput[];
}
