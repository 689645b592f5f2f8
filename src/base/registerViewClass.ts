import { type DisplayNode, runtimeClasses } from '#engine';

/** Gives a view class the name under which its layout stands and layouts can use it as `runtime`. */
export function registerViewClass(type: new (...args: never[]) => DisplayNode, name: string): void {
  Object.assign(type, { $name: name });
  runtimeClasses.set(name, type as new () => DisplayNode);
}
