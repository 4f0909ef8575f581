import latinExtendedFile from '@fontsource-variable/figtree/files/figtree-latin-ext-wght-normal.woff2?url';
import latinFile from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?url';
import { toDataAddress } from '../../core/dom/toDataAddress';

const loaded = new Map<string, Promise<string>>();

/** A picture can't use the page's font, so an exported chart brings its own. */
export async function writeFontFaces(text: string) {
  // The extended font is added only if the text needs it.
  const hasExtended = /[\u0100-\u02ff\u1e00-\u1eff\u20a0-\u20bf]/.test(text);
  const faces = await Promise.all(
    (hasExtended ? [latinFile, latinExtendedFile] : [latinFile]).map(loadFace),
  );
  return faces.join('');
}

function loadFace(file: string) {
  const face = loaded.get(file) ?? readFace(file);
  loaded.set(file, face);
  // Without the font, the picture shows another one. The next export tries to load it again.
  return face.catch((error) => {
    loaded.delete(file);
    console.error(error);
    return '';
  });
}

async function readFace(file: string) {
  const response = await fetch(file);
  if (!response.ok) throw new Error(`The font of pictures is missing: ${response.status}`);
  const range = file === latinFile ? '' : 'unicode-range:U+0100-02FF,U+1E00-1EFF,U+20A0-20BF;';
  const address = await toDataAddress(await response.blob());
  return `@font-face{font-family:"Figtree Variable";font-weight:300 900;${range}src:url(${address}) format("woff2")}`;
}
