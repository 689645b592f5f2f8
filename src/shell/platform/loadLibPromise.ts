/** Adds a classic script to the page; scripts run in the order in which they were added. */
export function loadLibPromise(url: string, versionTag?: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.crossOrigin = 'anonymous';
    script.async = false;
    script.src = versionTag ? `${url}?v=${versionTag}` : url;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`${script.src} did not load`));
    document.body.append(script);
  });
}
