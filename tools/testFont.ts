// Texts measure the same on every machine, also where no Chinese font is installed.
import fontUrl from '@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf?url';

/** Test files run in frames of one page, which reads the 10 MB once for all of them. */
const page = window.parent as Window & { testFont?: Promise<FontFace> };
page.testFont ??= new FontFace('Noto Sans SC', `url(${fontUrl})`).load();
document.fonts.add(await page.testFont);
