import { Cancelled, reportError } from '../errors';
import { type AtlasFrames, cutAtlas, isAtlasFile, pagePaths, sheetName } from './atlas';
import { BitmapFont, type BitmapFontFile } from './BitmapFont';
import { download, downloadImage, MissingFile } from './download';
import { graphicsMemory } from './graphicsMemory';
import { Texture } from './Texture';

export type ResourceType =
  'json' | 'text' | 'image' | 'htmlimage' | 'sound' | 'font' | 'st' | 'mc' | 'sk' | 'arraybuffer';

export interface ResourceRequest {
  url: string;
  type?: ResourceType;
  priority?: number;
}

export interface LoadOptions {
  type?: ResourceType;
  /** 0 (first) to 4, or one of `LaterPriority`. */
  priority?: number;
  progress?: (share: number) => void;
  /** False: the result is not kept. */
  cache?: boolean;
  /** Name under which pictures can be freed together. */
  group?: string;
}

/** What a failed, broken or cancelled load rejects with. */
export class LoadError extends Error {
  constructor(
    readonly url: string,
    cause: unknown,
  ) {
    super('load error', { cause });
  }

  /** Nobody need ask again. */
  get isMissing(): boolean {
    return this.cause instanceof MissingFile;
  }
}

/** One caller's wait for a file. */
export interface LoadTicket {
  readonly result: Promise<unknown>;
  cancel(): void;
}

interface Waiter {
  settled: boolean;
  /** Gives up by itself, never by path. */
  hasTicket: boolean;
  resolve(value: unknown): void;
  reject(error: LoadError): void;
  progress: ((share: number) => void) | undefined;
}

interface Job {
  path: string;
  type: ResourceType;
  priority: number;
  keep: boolean;
  waiters: Waiter[];
  transfer: AbortController;
  started: boolean;
}

interface Resource {
  value: unknown;
  /** Pictures of its own: the file's, or the pages of an atlas. */
  pictures: Texture[];
  frames: AtlasFrames | null;
}

const defaultPriority = 1;
const maxTransfers = 8;

/** What nobody waits for yet: it starts when nothing of a lower number is on its way. */
export const LaterPriority = { PRELOAD: 5, MUSIC: 6 } as const;

const typeOfExtension: Record<string, ResourceType> = {
  json: 'json',
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  gif: 'image',
  st: 'st',
  mc: 'mc',
  sk: 'sk',
  fnt: 'font',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  bin: 'arraybuffer',
};

/** A logical path is the key everywhere; the versioned address is formed only for the download. */
export class Loader {
  /** Put before every relative path. */
  basePath = '';
  /** Put before paths written with a leading "~". */
  rootPath = '';

  private readonly resources = new Map<string, Resource>();
  /** Pictures inside of atlases, by the names that skins use. */
  private readonly frameTextures = new Map<string, Texture>();
  private readonly groups = new Map<string, Set<string>>();
  private readonly jobs = new Map<string, Job>();
  /** Names of the sheets on their way: their pictures wait for them. */
  private readonly comingSheets = new Map<string, Job>();
  /** Sheets that failed, by name. Their pictures may lie nowhere else: who wants one asks for the sheet again. */
  private readonly lostSheets = new Map<string, ResourceRequest>();
  private readonly queue: Job[] = [];
  private transfers = 0;
  /** Others who fetch something that is needed before music is. */
  private guests = 0;

  /** Logical path to address (version query, manifest). */
  formatUrl: (path: string) => string = (path) => path;

  /**
   * Always settles. One missing, broken or cancelled file rejects with `{message: 'load error'}`;
   * of a list, what came resolves as a list with null for the rest, and rejects when nothing came.
   */
  loadP<T = unknown>(
    request: string | ResourceRequest | (string | ResourceRequest)[],
    options: LoadOptions = {},
  ): Promise<T> {
    if (Array.isArray(request)) return this.loadList(request, options) as Promise<T>;
    return this.enqueue(request, options, false).result as Promise<T>;
  }

  /** Like `loadP` for one file, for callers that may lose interest before it comes. */
  request(request: string | ResourceRequest, options: LoadOptions = {}): LoadTicket {
    return this.enqueue(request, options, true);
  }

  /** Music waits for this as well: for a script, say, which the page itself fetches. */
  letPass(transfer: Promise<unknown>): void {
    this.guests++;
    const leave = () => {
      this.guests--;
      this.startNext();
    };
    transfer.then(leave, leave);
  }

  /** What the cache holds, at once. */
  get<T = unknown>(path: string): T | undefined {
    return (this.frameTextures.get(path) ?? this.resources.get(path)?.value) as T | undefined;
  }

  /** Whether a picture came as a file of its own, not with a sheet. */
  isSingle(path: string): boolean {
    return this.resources.has(path) && !this.frameTextures.has(path);
  }

  /** The frames of a loaded atlas in playing order; null is an empty frame. */
  frames(path: string): readonly (Texture | null)[] {
    return this.resources.get(path)?.frames?.list ?? [];
  }

  /** Where a logical path lies. */
  address(path: string): string {
    if (/^(data|blob):/.test(path)) return path;
    const formatted = this.formatUrl(path);
    if (/^([a-z]+:|\/)/i.test(formatted)) return formatted;
    return formatted.startsWith('~') ? this.rootPath + formatted.slice(1) : this.basePath + formatted;
  }

  /** What is really fetched for a path, whatever its text looks like; null for none. Judge that before you trust it. */
  urlOf(path: string): URL | null {
    const address = this.address(path);
    const page = globalThis.location?.href;
    return URL.canParse(address, page) ? new URL(address, page) : null;
  }

  /** Gives up the last caller of `loadP`; the transfer ends when nobody else waits. */
  cancel(path: string): void {
    const job = this.jobs.get(path);
    const waiter = job?.waiters.filter((each) => !each.hasTicket).at(-1);
    if (job && waiter) this.giveUp(job, waiter);
  }

  /** Forgets a loaded resource; a load under way goes on for those who wait. */
  clear(path: string): void {
    this.lostSheets.delete(sheetName(path));
    const resource = this.resources.get(path);
    if (!resource) return;
    this.resources.delete(path);
    for (const [name, texture] of resource.frames?.named ?? []) {
      texture.destroy();
      if (this.frameTextures.get(name) === texture) this.frameTextures.delete(name);
    }
    for (const picture of resource.pictures) {
      picture.destroy();
      picture.unload();
    }
  }

  /** Frees the pictures but keeps data; what is still shown comes back by itself. */
  clearTextures(path: string): void {
    for (const picture of this.resources.get(path)?.pictures ?? []) picture.unload();
  }

  /** Frees the pictures of everything that was loaded under the group's name. */
  clearTextureResByGroup(group: string): void {
    for (const path of this.groups.get(group) ?? []) this.clearTextures(path);
    this.groups.delete(group);
  }

  /** All live textures, for the resource collector. */
  *textures(): Iterable<Texture> {
    for (const { pictures } of this.resources.values()) yield* pictures;
  }

  /** Graphics memory that pictures take. */
  get gpuBytes(): number {
    return graphicsMemory.measure();
  }

  /** Calls `exceeded` whenever the pictures have grown and take more than the limit. */
  watchMemory(limitBytes: number, exceeded: () => void): void {
    graphicsMemory.watch(limitBytes, exceeded);
  }

  /** Frees the graphics memory of what has not been drawn lately; it comes back when it is drawn again. */
  releaseUnused(): void {
    graphicsMemory.releaseUnused();
  }

  private async loadList(
    requests: (string | ResourceRequest)[],
    { progress, ...options }: LoadOptions,
  ): Promise<unknown[]> {
    const shares = requests.map(() => 0);
    const loads = requests.map((request, index) => {
      const report = (share: number): void => {
        shares[index] = share;
        progress?.(shares.reduce((sum, each) => sum + each, 0) / shares.length);
      };
      return this.enqueue(request, { ...options, progress: report }, false).result;
    });
    const results = await Promise.allSettled(loads);
    const failures = results.filter((result) => result.status === 'rejected');
    if (failures.length && failures.length === results.length) throw failures[0]!.reason;
    return results.map((result) => (result.status === 'fulfilled' ? result.value : null));
  }

  private enqueue(request: string | ResourceRequest, options: LoadOptions, hasTicket: boolean): LoadTicket {
    const {
      url,
      type = options.type ?? guessType(url),
      priority = options.priority ?? defaultPriority,
    } = typeof request === 'string' ? { url: request } : request;
    if (options.group) this.addToGroup(options.group, url);
    const cached = this.get(url);
    // Clips look like any other data: one that came as such has not been cut yet.
    if (cached !== undefined && (!isSheet(type) || this.resources.get(url)?.frames)) {
      options.progress?.(1);
      return { result: Promise.resolve(cached), cancel: () => {} };
    }
    const job = this.findJob(url, type, priority);
    job.keep ||= options.cache !== false;
    const { promise, resolve, reject } = withResolvers();
    const waiter: Waiter = { settled: false, hasTicket, resolve, reject, progress: options.progress };
    job.waiters.push(waiter);
    this.startNext();
    return { result: promise, cancel: () => this.giveUp(job, waiter) };
  }

  private addToGroup(group: string, path: string): void {
    const paths = this.groups.get(group);
    if (paths) paths.add(path);
    else this.groups.set(group, new Set([path]));
  }

  private findJob(path: string, type: ResourceType, priority: number): Job {
    const known = this.jobs.get(path);
    if (known) {
      known.priority = Math.min(known.priority, priority);
      if (isSheet(type)) known.type = type;
      return known;
    }
    this.recallSheet(folderOf(path));
    const transfer = new AbortController();
    const job: Job = { path, type, priority, keep: false, waiters: [], transfer, started: false };
    this.jobs.set(path, job);
    this.queue.push(job);
    if (isSheet(type)) this.comingSheets.set(sheetName(path), job);
    return job;
  }

  private recallSheet(name: string): void {
    const sheet = this.lostSheets.get(name);
    if (!sheet) return;
    this.lostSheets.delete(name);
    this.request(sheet).result.catch(() => {}); // those who wait for it are told
  }

  private endJob(job: Job): void {
    if (this.jobs.get(job.path) !== job) return;
    this.jobs.delete(job.path);
    if (isSheet(job.type)) this.comingSheets.delete(sheetName(job.path));
  }

  private startNext(): void {
    this.hurrySheets();
    while (this.transfers < maxTransfers) {
      let next: Job | null = null;
      for (const job of this.queue) {
        if ((!next || job.priority < next.priority) && !this.waitsForSheet(job)) next = job;
      }
      if (!next || this.waitsForOthers(next)) return;
      this.queue.splice(this.queue.indexOf(next), 1);
      void this.run(next);
    }
  }

  /** Whoever waits for one picture of a sheet waits for the sheet, though nobody else may yet. */
  private hurrySheets(): void {
    for (const job of this.queue) {
      const sheet = this.waitsForSheet(job) && this.comingSheets.get(folderOf(job.path));
      if (sheet) sheet.priority = Math.min(sheet.priority, job.priority);
    }
  }

  /** Sheets hold PNG pictures only. */
  private waitsForSheet({ path }: Job): boolean {
    return path.endsWith('.png') && this.comingSheets.has(folderOf(path));
  }

  private waitsForOthers({ priority }: Job): boolean {
    if (priority < LaterPriority.PRELOAD) return false;
    if (priority > LaterPriority.PRELOAD && this.guests > 0) return true;
    for (const job of this.jobs.values()) if (job.priority < priority) return true;
    return false;
  }

  private async run(job: Job): Promise<void> {
    job.started = true;
    this.transfers++;
    try {
      const resource = await this.transfer(job);
      if (job.waiters.length) this.finish(job, resource);
    } catch (error) {
      this.fail(job, error);
    }
    this.transfers--;
    this.startNext();
  }

  private finish(job: Job, resource: Resource): void {
    this.endJob(job);
    // A picture that came with a sheet stays and goes with it.
    if (job.keep && !this.frameTextures.has(job.path)) this.keep(job.path, resource);
    reportShare(job, 1);
    for (const waiter of job.waiters) {
      waiter.settled = true;
      waiter.resolve(resource.value);
    }
  }

  private keep(path: string, resource: Resource): void {
    this.resources.set(path, resource);
    for (const [name, texture] of resource.frames?.named ?? []) this.frameTextures.set(name, texture);
  }

  private fail(job: Job, cause: unknown): void {
    if (job.waiters.length && isSheet(job.type) && !(cause instanceof MissingFile))
      this.loseSheet(job, cause);
    this.endJob(job);
    for (const waiter of job.waiters) {
      waiter.settled = true;
      waiter.reject(new LoadError(job.path, cause));
    }
  }

  private loseSheet({ path, type }: Job, cause: unknown): void {
    const name = sheetName(path);
    this.lostSheets.set(name, { url: path, type });
    for (const job of [...this.queue]) {
      if (folderOf(job.path) !== name || !this.waitsForSheet(job)) continue;
      this.queue.splice(this.queue.indexOf(job), 1);
      this.fail(job, cause);
    }
  }

  private giveUp(job: Job, waiter: Waiter): void {
    if (waiter.settled) return;
    waiter.settled = true;
    waiter.reject(new LoadError(job.path, new Cancelled()));
    job.waiters.splice(job.waiters.indexOf(waiter), 1);
    if (job.waiters.length) return;
    this.endJob(job);
    if (job.started) job.transfer.abort();
    else this.queue.splice(this.queue.indexOf(job), 1);
    this.startNext();
  }

  private async transfer(job: Job): Promise<Resource> {
    const { path, transfer } = job;
    if (job.type === 'image' || job.type === 'htmlimage') return this.loadPicture(path, transfer.signal);
    const isLate = job.priority >= LaterPriority.PRELOAD;
    const bytes = await download(this.address(path), transfer.signal, isLate ? 'low' : 'auto');
    switch (job.type) {
      case 'json':
        return plainResource(parseJson(bytes));
      case 'font':
        return this.loadFont(job, parseJson(bytes) as BitmapFontFile);
      case 'st':
      case 'mc':
        return this.loadAtlas(job, parseJson(bytes));
      case 'text':
        return plainResource(decoder.decode(bytes));
      default:
        return plainResource(bytes);
    }
  }

  private async loadPicture(path: string, signal: AbortSignal): Promise<Resource> {
    const frame = this.frameTextures.get(path);
    if (frame) return plainResource(frame);
    const texture = Texture.fromImage(await downloadImage(this.address(path), signal), path);
    return { value: texture, pictures: [texture], frames: null };
  }

  /** The page is the picture beside the file; it may have come already in a sheet. */
  private async loadFont(job: Job, file: BitmapFontFile): Promise<Resource> {
    reportShare(job, 0.5);
    const page = await this.loadPicture(job.path.replace(/\.fnt\b/, '.png'), job.transfer.signal);
    const font = new BitmapFont();
    font.parseFont(file, page.value as Texture);
    BitmapFont.register(job.path, font);
    return { ...page, value: font };
  }

  /** Pages come one after another; without all of them the atlas has failed. */
  private async loadAtlas(job: Job, file: unknown): Promise<Resource> {
    if (!isAtlasFile(file)) throw new Error(`${job.path} has no frames`);
    const paths = pagePaths(job.path, file);
    const pictures: Texture[] = [];
    for (const [index, path] of paths.entries()) {
      reportShare(job, 0.3 + 0.6 / (paths.length - index));
      const image = await downloadImage(this.address(path), job.transfer.signal);
      pictures.push(Texture.fromImage(image, path));
    }
    return { value: file, pictures, frames: cutAtlas(job.path, file, pictures) };
  }
}

function folderOf(path: string): string {
  return path.slice(0, path.lastIndexOf('/'));
}

function isSheet(type: ResourceType): boolean {
  return type === 'st' || type === 'mc';
}

function reportShare(job: Job, share: number): void {
  for (const { progress } of job.waiters) {
    try {
      progress?.(share);
    } catch (error) {
      reportError(error);
    }
  }
}

const decoder = new TextDecoder();

function parseJson(bytes: ArrayBuffer): unknown {
  return JSON.parse(decoder.decode(bytes));
}

function plainResource(value: unknown): Resource {
  return { value, pictures: [], frames: null };
}

function guessType(path: string): ResourceType {
  const extension = /\.(\w+)(\?.*)?$/.exec(path)?.[1]?.toLowerCase() ?? '';
  return typeOfExtension[extension] ?? 'text';
}

function withResolvers(): {
  promise: Promise<unknown>;
  resolve: (value: unknown) => void;
  reject: (error: unknown) => void;
} {
  let resolve!: (value: unknown) => void;
  let reject!: (error: unknown) => void;
  const promise = new Promise<unknown>((onResolve, onReject) => {
    resolve = onResolve;
    reject = onReject;
  });
  return { promise, resolve, reject };
}

export const loader = new Loader();
