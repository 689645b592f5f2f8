import type { InlineConfig, Rolldown } from 'vite';

// The bundler's threads can keep a process alive after its work is done; an explicit exit doesn't wait for them.
process.once('beforeExit', () => process.exit());

/** Loads the bundler only when there is something to build: that alone takes longer than the rest of a second start. */
export async function bundle(config: InlineConfig): Promise<Rolldown.RolldownOutput[]> {
  const { build } = await import('vite');
  return (await build(config)) as Rolldown.RolldownOutput[];
}
