/*
 * Turns the .proto schema into TypeScript source, handed back as text by file name. `buf` compiles
 * the folder to JSON, `checkIds` stops everything at the first bad id, and then each file becomes
 * one module. A module holds every message twice: as an interface for the compiler and as a line
 * of schema text. Both go through `describe`, so they agree on what is a list, a map or a single
 * value.
 */
import { execFileSync } from 'node:child_process';
import { basename } from 'node:path';

interface Field {
  name: string;
  number: number;
  label: 'LABEL_OPTIONAL' | 'LABEL_REPEATED';
  type: string;
  typeName?: string;
}

/**
 * A map field has its entry type, a key and a value, among `nestedType`; that is how `describe`
 * recognizes it.
 */
interface Message {
  name: string;
  field?: Field[];
  nestedType?: Message[];
  options?: { '[pb.id]'?: number; '[pb.answer]'?: string };
}

export interface ProtoFile {
  name: string;
  messageType?: Message[];
}

/** Letter in the schema text and type in TypeScript. 32-bit integers, the bulk, need no letter. */
const scalars: Record<string, { letter: string; type: string }> = {
  TYPE_INT32: { letter: '', type: 'number' },
  TYPE_UINT32: { letter: 'u', type: 'number' },
  TYPE_INT64: { letter: 'l', type: 'bigint' },
  TYPE_BOOL: { letter: 'b', type: 'boolean' },
  TYPE_STRING: { letter: 's', type: 'string' },
  TYPE_BYTES: { letter: 'y', type: 'Uint8Array' },
  TYPE_FLOAT: { letter: 'f', type: 'number' },
  TYPE_DOUBLE: { letter: 'd', type: 'number' },
};

/**
 * The modules of `src/net/generated/` by file name: for each .proto file the types of its messages and the
 * compact text from which `src/net/messageClasses.ts` builds their classes.
 */
export function renderMessageModules(): Map<string, string> {
  const files = readSchema();
  // Taken from all files together, as the answer to a request may be declared in another file than
  // the request.
  const names = new Set(files.flatMap((file) => file.messageType ?? []).map((message) => message.name));
  checkIds(files);

  const subsystems = files.map((file) => basename(file.name, '.proto')).sort();
  const modules = new Map([['index.ts', writeIndex(subsystems)]]);
  for (const { name, messageType } of files) {
    const subsystem = basename(name, '.proto');
    // `messageType` is there because `readSchema` drops the files without messages.
    modules.set(`${subsystem}.ts`, writeModule(subsystem, messageType!, names));
  }
  return modules;
}

function readSchema(): ProtoFile[] {
  // The JSON comes through stdout, hence the raised buffer limit: Node's default of 1 MiB would
  // make a larger schema throw. A failing `buf` throws here too, before anything is rendered.
  const json = execFileSync('npx', ['buf', 'build', 'proto', '-o', '-#format=json'], {
    maxBuffer: 2 ** 28,
    stdio: 'pipe',
    shell: process.platform === 'win32',
  });
  const { file } = JSON.parse(json.toString()) as { file: ProtoFile[] };
  return file.filter((each) => each.messageType && !each.name.startsWith('google/'));
}

/** No server sends it. */
const withoutId = 'DailyConditionNtf';

/** Whatever travels by itself has an id of its own; the records inside need none. */
export function checkIds(files: readonly ProtoFile[]): void {
  const messages = files.flatMap((file) => file.messageType ?? []);
  const owners = new Map<number, string>();
  // Gathered before the loop, so that a proposed id also avoids those of messages that the loop
  // hasn't reached. Messages without id add `undefined`, which no lookup of a number meets.
  const allIds = new Set(messages.map(idOf));
  for (const file of files) {
    for (const message of file.messageType ?? []) {
      const [id, { name }] = [idOf(message), message];
      const isMissing = id === undefined && /(Req|Ack|Ntf)$/.test(name) && name !== withoutId;
      // `owners` holds just the messages passed so far: of two with one id the later is at fault,
      // and the free id is sought for its file.
      const owner = id && owners.get(id);
      if (isMissing || owner) {
        const fault = isMissing
          ? `${name} has no id`
          : `Message id ${id} belongs to both ${owner} and ${name}`;
        throw new Error(`${fault}; ${nextFreeId(file, allIds)} is the next free one of ${file.name}`);
      }
      if (id) owners.set(id, name);
    }
  }
}

const idOf = ({ options }: Message): number | undefined => options?.['[pb.id]'];

/** With room for the answer, which has the id after the request's. */
function nextFreeId({ messageType = [] }: ProtoFile, allIds: ReadonlySet<number | undefined>): number {
  // Starts after the highest id of this file, not in its gaps; a file without ids starts at 1.
  let id = Math.max(0, ...messageType.map((message) => idOf(message) ?? 0)) + 1;
  // Ids are unique across all files, so both the id and its successor are looked up in the whole
  // set.
  while (allIds.has(id) || allIds.has(id + 1)) id++;
  return id;
}

/**
 * A subsystem's name serves as file name and as exported constant, so a .proto file needs a name
 * that is a valid identifier.
 */
function writeIndex(subsystems: string[]): string {
  const imports = subsystems.map((name) => `import { ${name} } from './${name}';`);
  return `// Made by tools/generate.ts.
${imports.join('\n')}

export const schemas = [${subsystems.join(', ')}];
`;
}

function writeModule(subsystem: string, messages: Message[], names: Set<string>): string {
  const types = messages.map((message) => writeType(message, names));
  const classes = messages.map(({ name }) => `    ${name}: MessageClass<pb.${name}>;`);
  // The declarations extend `../pb`: interfaces of one name merge, so each module adds its own
  // classes to the same `MessageClasses`. The schema text has one message per line.
  return `// Made by tools/generate.ts from proto/${subsystem}.proto.
declare module '../pb' {
  namespace pb {
${types.join('\n')}
  }
  interface MessageClasses {
${classes.join('\n')}
  }
}

export const ${subsystem} = \`${messages.map(writeSchema).join('\n')}\`;
`;
}

function writeType(message: Message, names: Set<string>): string {
  const fields = (message.field ?? []).map((field) => {
    const { list, map, type } = describe(message, field);
    const single = scalars[type]?.type ?? type;
    if (map) return `${field.name}: Map<number, ${single}>`;
    if (list) return `${field.name}: ${single}[]`;
    // Only single fields of a type outside `scalars` are optional: a string gives `name: string`,
    // an `Item` gives `item?: Item`. Lists and maps are never marked so.
    return `${field.name}${scalars[type] ? '' : '?'}: ${single}`;
  });
  return `    interface ${message.name} extends ${baseOf(message, names)} {${fields.length ? ` ${fields.join('; ')} ` : ''}}`;
}

function baseOf({ name, options }: Message, names: Set<string>): string {
  if (!name.endsWith('Req')) return 'Message';
  // `WineReq` is answered by `WineAck` unless the option names another. An answer that no file
  // declares would not compile as a type argument, so such a request is a plain `Message`.
  const answer = options?.['[pb.answer]'] ?? `${name.slice(0, -3)}Ack`;
  return names.has(answer) ? `Request<${answer}>` : 'Message';
}

/** `Name=id field:type=number …`; `*` marks a list, `%` a map; a number is told where it isn't the next one. */
function writeSchema(message: Message): string {
  const id = message.options?.['[pb.id]'];
  let next = 1;
  const fields = (message.field ?? []).map((field) => {
    const { list, map, type } = describe(message, field);
    // A single int32 leaves this empty and gets no colon; a list of them is `:*`.
    const code = `${map ? '%' : list ? '*' : ''}${scalars[type]?.letter ?? type}`;
    const number = field.number === next ? '' : `=${field.number}`;
    // Numbers 1, 2, 5, 6 are written as nothing, nothing, `=5`, nothing, since counting goes on
    // from the last field, not from its position.
    next = field.number + 1;
    return `${field.name}${code && `:${code}`}${number}`;
  });
  return [id === undefined ? message.name : `${message.name}=${id}`, ...fields].join(' ');
}

function describe(message: Message, field: Field): { list: boolean; map: boolean; type: string } {
  const where = `${message.name}.${field.name}`;
  // Only the last part of the dotted name is kept: `.pb.Item` becomes `Item`.
  const typeName = field.typeName?.split('.').at(-1);
  const entry = message.nestedType?.find((nested) => nested.name === typeName);
  // Has to come before the label is looked at: Protobuf describes a map as a repeated field of
  // entries, which would otherwise pass for a list.
  if (entry) {
    const [key, value] = entry.field!;
    // `writeType` prints every map as `Map<number, …>` and the schema text doesn't tell the key's
    // type, so another key would be lost silently.
    if (key!.type !== 'TYPE_INT32') throw new Error(`${where}: maps have int32 keys`);
    return { list: false, map: true, type: value!.typeName?.split('.').at(-1) ?? value!.type };
  }
  if (!typeName && !scalars[field.type]) throw new Error(`${where}: ${field.type} isn't supported`);
  return { list: field.label === 'LABEL_REPEATED', map: false, type: typeName ?? field.type };
}
