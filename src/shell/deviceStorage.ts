/** Texts that outlive the page. Where the browser keeps no data they last as long as the page needs them. */
export const deviceStorage = {
  /** Empty when there is none. */
  get(key: string): string {
    try {
      return localStorage.getItem(key) ?? '';
    } catch {
      return '';
    }
  },

  set(key: string, text: string): void {
    try {
      localStorage.setItem(key, text);
    } catch {
      // blocked or full
    }
  },

  remove(key: string): void {
    try {
      localStorage.removeItem(key);
    } catch {
      // blocked: there is nothing to remove
    }
  },
};
