import { ZodiacItmeView } from './ZodiacItmeView';
import { ZodiacSuitDataView } from './ZodiacSuitDataView';

export const views = { ZodiacItmeView, ZodiacSuitDataView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
