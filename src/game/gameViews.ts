/// <reference types="vite/client" />
import type { DisplayNode } from '#engine';

type ViewClass = new (...args: never[]) => DisplayNode;

interface ViewsOfFeature {
  /** By the names under which their layouts stand and other features ask for them. */
  views?: Record<string, ViewClass>;
  /** What layouts name as `runtime` and has no layout of its own. */
  components?: Record<string, ViewClass>;
}

const features = Object.values(
  import.meta.glob<ViewsOfFeature>(['../*/views.ts', '../*/*/views.ts', '../*/*/*/views.ts'], {
    eager: true,
  }),
);

export const gameViews: Record<string, ViewClass> = Object.assign({}, ...features.map(({ views }) => views));
export const gameComponents: Record<string, ViewClass> = Object.assign(
  {},
  ...features.map(({ components }) => components),
);
