import type { ServerResponse } from 'node:http';

/** Pages that reload when the developer has changed what they show. */
export class LivePages {
  private readonly pages = new Set<ServerResponse>();

  /** Keeps the answer open, as an `EventSource` wants it. */
  add(response: ServerResponse): void {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' });
    response.flushHeaders();
    this.pages.add(response);
    response.on('close', () => this.pages.delete(response));
  }

  reload(): void {
    for (const page of this.pages) page.write('data: reload\n\n');
  }
}

/** A second opening means that the world has started anew. */
export const reloadScript = `<script>
(() => {
  let isOpen = false;
  const changes = new EventSource('/changes');
  changes.onmessage = () => location.reload();
  changes.onopen = () => {
    if (isOpen) location.reload();
    isOpen = true;
  };
})();
</script>`;
