// Texts measure the same on every machine, also where no Chinese font is installed.
import fontUrl from '@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf?url';

const font = new FontFace('Noto Sans SC', `url(${fontUrl})`);
document.fonts.add(await font.load());
