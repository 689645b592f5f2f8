/*
 * Serves a form for developers and takes what it sends. A request must pass the check of its host
 * first; then anything but a POST gets the page, and a POST must carry JSON, which goes to the
 * game's control as a message name with fields. The reply tells how many players were reached.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pb } from '#pb';
import type { GameServer } from '../server/gameServer';

/**
 * Anchored at both ends, so a longer name that merely starts with localhost does not match. The
 * port is optional.
 */
const localNames = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;
const mostBytes = 1 << 20;

/** Pushes any notification by name and JSON to the connected players, so that each handler can be seen. */
export async function serveDeveloper(
  request: IncomingMessage,
  response: ServerResponse,
  game: GameServer,
): Promise<void> {
  // Another site's page could reach this port through a name of its own.
  if (!localNames.test(request.headers.host ?? '')) {
    response.writeHead(403).end();
    return;
  }
  if (request.method !== 'POST') {
    response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page());
    return;
  }
  // Foreign pages cannot send this type without asking first, and nobody answers their question.
  if (!request.headers['content-type']?.startsWith('application/json')) {
    // A missing type ends here too, while a charset after the type is accepted.
    response.writeHead(415).end();
    return;
  }
  // Broken JSON, a body that is too long and an error thrown by the push all come back as text
  // with status 400.
  try {
    const { name, fields } = JSON.parse(await readBody(request)) as { name: string; fields: object };
    const reached = game.control.push(name, fields);
    response
      .writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8' })
      .end(`Sent to ${reached} players`);
  } catch (error) {
    response.writeHead(400, { 'Content-Type': 'text/plain; charset=utf-8' }).end(String(error));
  }
}

async function readBody(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    // Checked before the part is kept, so no more than 1,048,576 bytes are collected; exactly that
    // many still pass.
    if (size > mostBytes) throw new Error('Too long');
    parts.push(part);
  }
  // Joined before decoding, because a character of several bytes may be split between two parts.
  return Buffer.concat(parts).toString('utf8');
}

function page(): string {
  // These names are only suggestions for the input, which takes others as well.
  const names = Object.keys(pb.nameMap)
    .filter((name) => /Ntf$|Nft$|Ack$/.test(name))
    .map((name) => `<option value="${name}">`);
  return `<!doctype html>
<html lang="en"><meta charset="utf-8"><title>Send a message</title>
<style>
body { font: 16px sans-serif; max-width: 720px; margin: 40px auto; padding: 0 16px; }
input, textarea, button { font: inherit; width: 100%; box-sizing: border-box; margin: 8px 0; padding: 8px; }
textarea { height: 320px; font-family: monospace; }
</style>
<h1>Send a message to the players</h1>
<p>Its fields stand in the folder <code>proto</code>.</p>
<form>
<input name="name" list="names" placeholder="ErrorMsgNtf" required autofocus>
<datalist id="names">${names.join('')}</datalist>
<textarea name="fields">{ "message": "你好" }</textarea>
<button>Send</button>
<p role="status"></p>
</form>
<script>
document.querySelector('form').onsubmit = async (event) => {
  event.preventDefault();
  const status = document.querySelector('[role=status]');
  try {
    const { name, fields } = event.target;
    const body = JSON.stringify({ name: name.value, fields: JSON.parse(fields.value || '{}') });
    const reply = await fetch('/dev', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body });
    status.textContent = await reply.text();
  } catch (error) {
    status.textContent = String(error);
  }
};
</script></html>`;
}
