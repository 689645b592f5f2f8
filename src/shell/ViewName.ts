/** What features may ask each other for; every `views.ts` adds its own. */
export type ViewName = keyof ViewClasses;
