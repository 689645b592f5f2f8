/** A manager class under the name by which others look it up; the build does not keep class names. */
export function named<Name extends string, Manager>(name: Name, type: new () => Manager) {
  return { name, type };
}
