/*
 * Checks labels, bitmap fonts, rich text and text inputs in a real browser, on one stage that is
 * set up once and emptied before each test. `show` puts a view on that stage and steps a frame by
 * hand, and `tap` sends pointer events to its canvas, so the tests go the way of a player's input.
 * Other tests read a view or call a function directly, without a frame. Expected widths build on a
 * font size of 20, at which a Chinese character is 20 wide.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { BitmapFont } from '../resources/BitmapFont';
import { loader } from '../resources/Loader';
import { Texture } from '../resources/Texture';
import { device } from '../stage/device';
import { stage } from '../stage/Stage';
import { stepFrame } from '../time/frameLoop';
import type { ImageBase } from '../widgets/ImageBase';
import { measureLine, plainLook, type TextStyle } from './characters';
import { GlyphSprite } from './GlyphSprite';
import { HtmlText } from './HtmlText';
import { Label } from './Label';
import { parseHtml } from './parseHtml';
import { TextInput } from './TextInput';
import { acquireText } from './TextTexture';
import { wrapText } from './wrapText';

const style: TextStyle = { ...plainLook, font: Label.defaultFont, fontSize: 20, color: '#ffffff' };

beforeAll(() => stage.init({ designWidth: 720, designHeight: 1280 }));
// Views left from an earlier test could otherwise take the taps of the next one.
beforeEach(() => stage.removeChildren());

/**
 * The props are set before the text joins the stage, in the order in which they are written.
 */
function show<T extends Label | HtmlText>(text: T, props: Partial<T> = {}): T {
  Object.assign(text, props);
  stage.addChild(text);
  stepFrame(16);
  return text;
}

/**
 * Takes CSS pixels from the corner of the canvas. Both events share a pointerId and a place, so
 * they make one press.
 */
function tap(x: number, y: number): void {
  const { left, top } = stage.canvas.getBoundingClientRect();
  for (const type of ['pointerdown', 'pointerup']) {
    const place = { clientX: left + x, clientY: top + y, pointerId: 7, bubbles: true };
    stage.canvas.dispatchEvent(new PointerEvent(type, place));
  }
}

describe('a label', () => {
  // For "获得sword一把" the letter that overflows takes the whole word along, back to index 2. For
  // "iiiiiiii" that search reaches 0, so the line ends where it is full. In "一二三。" the full stop
  // would need 80 of 60, so it takes 三 with it. An empty paragraph still yields one empty line.
  it.each([
    { rule: 'breaks Chinese anywhere', text: '一二三四五', width: 40, lines: ['一二', '三四', '五'] },
    { rule: 'keeps latin words whole', text: '获得sword一把', width: 90, lines: ['获得', 'sword一', '把'] },
    { rule: 'drops the blank at a line end', text: 'one two', width: 40, lines: ['one', 'two'] },
    { rule: 'breaks a word that fits on no line', text: 'iiiiiiii', width: 23, lines: ['iiii', 'iiii'] },
    { rule: 'starts no line with a full stop', text: '一二三。', width: 60, lines: ['一二', '三。'] },
    { rule: 'keeps empty lines', text: '一\n\n二', width: 60, lines: ['一', '', '二'] },
  ])('$rule', ({ text, width, lines }) => {
    expect(wrapText(text, style, width)).toEqual(lines);
  });

  it('takes the size of its text unless it is given one, and fits long names into that', () => {
    const label = new Label('很长很长的公会名字');
    label.fontSize = 20;
    // Nine characters of 20 each.
    expect(label.width).toBe(180);
    const drawnWidth = () => label.textWidth;
    label.width = 100;
    // A width alone does not narrow the drawn text; that takes an overflow mode.
    expect(drawnWidth()).toBe(180);
    label.overflow = 'ellipsis';
    expect(drawnWidth()).toBeLessThanOrEqual(100);
    // The lower bound shows that no more was cut than needed, as one character is 20 wide.
    expect(drawnWidth()).toBeGreaterThan(80);
    label.width = 140;
    label.overflow = 'shrink';
    expect(drawnWidth()).toBeLessThanOrEqual(140);
    expect(drawnWidth()).toBeGreaterThan(120);
  });

  it('fills its format by the order in which format and value come', () => {
    // Object.assign sets the properties in the order written, and that order is what this test
    // varies.
    const first = Object.assign(new Label(), { format: '突破+%s激活', value: 3 });
    expect(first.text).toBe('突破+3激活');
    // Set before the format, "5,9" is one value, so the second placeholder finds none and shows as
    // {1}. Set after it, the same string is split at the comma.
    expect(Object.assign(new Label(), { value: '5,9', format: '%s/%s' }).text).toBe('5,9/{1}');
    expect(Object.assign(new Label(), { format: '%s/%s', value: '5,9' }).text).toBe('5/9');
    // A value that looks like a placeholder or like a replacement pattern of `replace` has to come
    // out unchanged.
    expect(Object.assign(new Label(), { format: '{0}和{1}', value: ['{1}', '$&'] }).text).toBe('{1}和$&');
  });

  it('shares one picture with all that look the same, and takes the room of texts that are gone', () => {
    const user = { redrawText: vi.fn() };
    const take = (text: string) =>
      acquireText({ lines: [{ text, x: 0, width: 500 }], width: 500, lineStep: 0, style }, user);
    const [one, same, other] = ['同', '同', '异'].map(take);
    expect(same).toBe(one);
    expect(other!.pixi.source).toBe(one!.pixi.source);
    const page = one!.pixi.source;
    // Each text is released before the next is taken, so 500 of them have to get by with the room
    // of one page.
    for (let index = 0; index < 500; index++) {
      const passing = take(`第${index}`);
      expect(passing.pixi.source).toBe(page);
      passing.release(user);
    }
    const { region } = one!;
    // `one` is still held, so none of the new regions may touch it, even after so much room was
    // used again.
    const overlaps = ['甲', '乙', '丙'].map(take).filter(({ region: { x, y } }) => {
      return Math.abs(x - region.x) < region.width && Math.abs(y - region.y) < region.height;
    });
    expect(overlaps).toEqual([]);
  });
});

describe('a bitmap font', () => {
  const glyph = (width: number) => ({
    x: 0,
    y: 0,
    w: 10,
    h: 16,
    offX: 1,
    offY: 0,
    sourceW: width,
    sourceH: 16,
  });

  it('is loaded by the first label that asks for it and measures by its glyphs', async () => {
    const page = await new OffscreenCanvas(32, 32);
    page.getContext('2d');
    const files: Record<string, Blob> = {
      'fonts/gold.fnt': new Blob([JSON.stringify({ frames: { 0: glyph(20), 1: glyph(20), 2: glyph(22) } })]),
      'fonts/gold.png': await page.convertToBlob(),
    };
    // Paths lead to blobs in memory, so the font loads without a server.
    loader.formatUrl = (path) => URL.createObjectURL(files[path]!);
    BitmapFont.registerFontRes('gold', 'fonts/gold.fnt');
    const label = show(new Label('12'), { scaleX: 2 });
    label.setFont('unknown');
    label.setFont('gold');
    // The font arrives later than the call, so the test polls until the label has switched to it.
    await expect.poll(() => label.font).toBe('gold');
    const font = Label.getBitmapFont('gold')!;
    font.letterSpacing = 2;
    // 44 is 20 for "1", 22 for "2" and one spacing of 2 between them; "x" has no glyph and
    // measures 0.
    expect([font.getTextWidth('12'), font.getCharWidth('x'), font.fontSize, font.maxWidth]).toEqual([
      44, 0, 16, 22,
    ]);
    label.text = '21';
    // Again 22 + 2 + 20: the scale of 2 is kept but does not count in textWidth.
    expect([label.textWidth, label.textHeight, label.scaleX]).toEqual([44, 16, 2]);
  });

  it('that never came leaves a number empty: the one before would be wrong', () => {
    const font = new BitmapFont();
    font.parseFont({ frames: { 0: glyph(20) } }, Texture.fromImage(document.createElement('canvas'), ''));
    // Registered with its ending, the font is still found as "silver" below.
    BitmapFont.register('silver.fnt', font);
    const number = new GlyphSprite();
    // A row that shows nothing has only zeros as positions.
    const isDrawn = (): boolean => number.view.positions.some(Boolean);
    Object.assign(number, { font: 'silver', text: '0' });
    expect(isDrawn()).toBe(true);
    Object.assign(number, { font: 'missing', text: '00' });
    expect(isDrawn()).toBe(false);
  });
});

describe('rich text', () => {
  function html(source: string, width?: number): HtmlText {
    const text = new HtmlText();
    Object.assign(text.style, { fontSize: 20 });
    // A width of 0 counts as none given, so the picture case below grows freely.
    if (width) text.width = width;
    text.innerHTML = source;
    return show(text);
  }
  const linesOf = (text: HtmlText) => text.lines.map(({ w }) => Math.round(w));

  // "一二" overflows 20, but the very last character stays, hence 40. With "一二三" 二 moves down and 三,
  // now last, stays beside it: 20 and 40. The comma takes 三 along, which leaves 40 and makes 三，四
  // 60. The picture case is 20 for 一 plus 30.
  it.each([
    { rule: 'leaves the last character on its line', source: '一二', width: 20, widths: [40] },
    { rule: 'breaks between any two others', source: '一二三', width: 20, widths: [20, 40] },
    { rule: 'begins no line with a comma', source: '一二三，四', width: 60, widths: [40, 60] },
    { rule: 'gives no line to a blank', source: '一二&nbsp;<br/>三', width: 40, widths: [40, 20] },
    {
      rule: 'gives a paragraph lines of its own',
      source: '一<p>二三</p>四',
      width: 200,
      widths: [20, 40, 20],
    },
    {
      rule: 'grows with pictures',
      source: "一<img src='a.png' style='width:30px;height:50px'>",
      width: 0,
      widths: [50],
    },
  ])('$rule', ({ source, width, widths }) => {
    expect(linesOf(html(source, width))).toEqual(widths);
  });

  it('moves a latin word as a whole, also when it ends the text', () => {
    // The room is 30 short of both together. The word has to move even though its last letter ends
    // the text, where a Chinese character would stay.
    const word = measureLine('battlefield', style);
    expect(linesOf(html('一二battlefield', word + 10))).toEqual([40, Math.round(word)]);
  });

  it('tells its size at once and grows beyond a set height', () => {
    // No frame is stepped here: size and lines have to be right as soon as they are read.
    const text = new HtmlText();
    Object.assign(text.style, { fontSize: 20, wordWrap: false });
    expect(text.lines).toEqual([]);
    text.innerHTML = '一<br/>二三';
    expect([text.width, text.height, text.contentHeight]).toEqual([40, 50, 50]);
    // 30 is less than the 50 that the two lines need, so it has no effect; 80 is more and holds.
    text.height = 30;
    expect(text.height).toBe(50);
    text.height = 80;
    expect(text.height).toBe(80);
  });

  it('raises a link for each place where it is drawn, on every line', () => {
    // A width of 80 holds 一二三四, so the link covers 40 to 80 on the first line and 0 to 20 on the
    // second.
    const text = html("一二<a href='shop:7'>三四<span style='color:#f00'>五</span></a>六", 80);
    Object.assign(text, { x: 100, y: 100, scaleX: 2, scaleY: 2 });
    const links: string[] = [];
    text.on('link', null, (href: string) => links.push(href));
    // Turns places within the text into places on the canvas, by the offset of 100 and the scale
    // of 2.
    const tapText = (x: number, y: number) => tap(100 + 2 * x, 100 + 2 * y);
    tapText(20, 12); // 二
    expect(links).toEqual([]);
    tapText(50, 12); // 三
    tapText(10, 37); // 五, on the second line
    expect(links).toEqual(['shop:7', 'shop:7']);
    tapText(30, 37); // 六
    expect(links).toHaveLength(2);
  });

  // Unknown tags go and their content stays. A "<" without a letter behind it or without a closing
  // ">" is text, entities are decoded once, and end tags without a beginning are skipped.
  it.each([
    ['<script>alert(1)</script>', 'alert(1)'],
    ['<img src=x onerror=alert(1)>名字', '|名字'],
    ['三<四 <3 a<b', '三<四 <3 a<b'],
    ['&lt;b&gt;&amp;nbsp;&#60;&bogus;', '<b>&nbsp;<&bogus;'],
    ["<span style='color:red;position:fixed;background:url(//evil)'>文</span>", '文'],
    ["未完<span style='color:red", "未完<span style='color:red"],
    ['</span></p>一</a>', '一'],
  ])('shows %s as %s', (source, shown) => {
    const runs = parseHtml(source);
    // Each run that is not text shows as "|", so a stray break would be noticed as well.
    expect(runs.map((run) => (run.kind === 'text' ? run.text : '|')).join('')).toBe(shown);
  });

  it('takes only known styles, and pictures only from the game', () => {
    const [run] = parseHtml(
      "<span style = 'color:#0f0;font-size:999px;__proto__:x;filter:blur(9px)'>一</span>",
    );
    expect(run).toMatchObject({ style: { color: '#0f0', fontSize: 200 } });
    // toMatchObject would let further keys pass, so the list of keys is compared too.
    expect(Object.keys((run as { style: object }).style)).toEqual(['color', 'fontSize']);
    loader.formatUrl = decodeURIComponent; // as addresses from texts may be
    const text = html(
      [
        'http://evil.test/a.png',
        '//evil.test/a.png',
        '~//evil.test/a.png',
        '~http://evil.test/a.png',
        '\\\\evil.test/a.png',
        '/\t/evil.test/a.png',
        'http%3A//evil.test/a.png',
        'face/1.png',
      ]
        .map((src) => `<img src="${src}">`)
        .join(''),
    );
    // Children without a skin drop out through the empty list, which leaves the one picture with a
    // path inside the game.
    expect(text.children.flatMap((child) => (child as ImageBase).skin || [])).toEqual(['face/1.png']);
  });

  it('shows that a text is refused when it is endless', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // One character above the limit makes parseHtml throw; the text then shows a message of four
    // characters, 80 wide.
    expect(html('一'.repeat(100_001)).contentWidth).toBe(80); // 解析错误
    vi.restoreAllMocks();
  });
});

describe('a text input', () => {
  // Null while nothing is being edited, as the field is on the page only during that time.
  const field = () => document.querySelector<HTMLInputElement>('body > input, body > textarea');
  const input = (props: Partial<TextInput>) =>
    show(new TextInput(), { x: 60, y: 80, width: 200, height: 40, scaleX: 2, scaleY: 2, ...props });

  it('lies over the text while it is edited and keeps to its rules', async () => {
    const text = input({ restrict: '0-9一-龥', maxChars: 4, prompt: '点击输入账号' });
    const events: string[] = [];
    for (const type of ['focus', 'change', 'blur']) text.on(type, null, () => events.push(type));
    tap(200, 120);
    const box = field()!.getBoundingClientRect();
    const canvas = stage.canvas.getBoundingClientRect();
    // The field follows the scale of the view: 200 wide at a scale of 2 is 400 on the page.
    expect([box.left - canvas.left, box.width]).toEqual([60, 400]);
    await userEvent.keyboard('a1b2');
    expect([text.text, field()!.value]).toEqual(['12', '12']);
    // During a composition five characters may stand although four are allowed, since changing the
    // value would disturb the input method. Key code 229 marks a key that the input method
    // handles, so this Enter must not end the editing. Only compositionend applies the limit.
    field()!.value = '12我们都';
    field()!.dispatchEvent(new InputEvent('input', { isComposing: true }));
    field()!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 }));
    expect(field()!.value).toBe('12我们都');
    field()!.dispatchEvent(new CompositionEvent('compositionend'));
    expect(text.text).toBe('12我们');
    tap(600, 900);
    expect([field(), text.focus]).toEqual([null, false]);
    // The three changes are "1", "2" and the end of the composition; the letters that were refused
    // raise none.
    expect(events).toEqual(['focus', 'change', 'change', 'change', 'blur']);
  });

  it('ends with its view', () => {
    const text = input({ text: '一' });
    text.focus = true;
    text.removeSelf();
    expect(field()).toBeNull();
    // Off the stage, asking for the focus opens no field.
    text.focus = true;
    expect(field()).toBeNull();
  });

  it('tells the host page of an iPhone each time the keyboard goes', () => {
    const post = vi.spyOn(window.parent, 'postMessage').mockImplementation(() => {});
    const before = device.onIOS;
    device.onIOS = true;
    const text = input({});
    // The listener for the closing keyboard runs once, so each round has to add a new one.
    for (let cycle = 0; cycle < 3; cycle++) {
      text.focus = true;
      text.focus = false;
      // Six frames are enough for the message, which waits five after the focus is lost.
      for (let frame = 0; frame < 6; frame++) stepFrame(16);
    }
    device.onIOS = before;
    // The parent window may get other messages too, so only those with this action are counted.
    const messages = post.mock.calls.filter(([message]) => message?.action === 'gamehidekeyboard');
    post.mockRestore();
    expect(messages).toHaveLength(3);
  });
});
