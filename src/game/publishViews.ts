/*
 * Registers each view class under its key, then exposes the whole record as the global UI.
 */
import { registerViewClass } from '../base/registerViewClass';

export function publishViews(views: Record<string, Parameters<typeof registerViewClass>[0]>): void {
  for (const [name, type] of Object.entries(views)) registerViewClass(type, name);
  (globalThis as { UI?: unknown }).UI = views;
}
