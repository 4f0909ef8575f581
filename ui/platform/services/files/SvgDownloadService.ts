import { toDataAddress } from '../../core/dom/toDataAddress';
import { Device } from '../../core/shell/Device';
import { NativeFileService } from './NativeFileService';

const NAMESPACE = 'http://www.w3.org/2000/svg';

/** Saves SVG drawings of the page as files. Names are passed without an extension. */
export const SvgDownloadService = {
  async downloadSvgAsPng(svg: SVGElement, name: string) {
    const address = await SvgDownloadService.svgToDataUrl(svg);
    // Hides that the file is an image, since browsers might open an image in place of the page.
    const file = address.replace('image/png', 'application/octet-stream');
    return download(file, `${name}.png`, 'image/png');
  },

  async downloadSvg(svg: SVGElement, name: string) {
    const text = `<?xml version="1.0" standalone="no"?>\r\n${serialize(svg)}`;
    const file = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(text)}`;
    return download(file, `${name}.svg`, 'image/svg');
  },

  async svgToPngBlob(svg: SVGElement) {
    const canvas = await drawOnCanvas(svg);
    return new Promise<Blob>((resolve, reject) => {
      canvas.toBlob((blob) =>
        blob ? resolve(blob) : reject(new Error('The drawing is too large.')),
      );
    });
  },

  async svgToDataUrl(svg: SVGElement) {
    return (await drawOnCanvas(svg)).toDataURL();
  },
};

/** Each drawing has its own canvas, since several may be converted at the same time. */
async function drawOnCanvas(svg: SVGElement) {
  const { width, height } = measure(svg);
  if (!width || !height) throw new Error('The drawing has no size.');
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const image = new Image();
  image.src = await toDataAddress(new Blob([serialize(svg)], { type: 'image/svg+xml' }));
  await image.decode();
  canvas.getContext('2d')?.drawImage(image, 0, 0, width, height);
  return canvas;
}

/** The drawing's own size, regardless of the element that contains it. */
function measure(svg: SVGElement) {
  const box = document.createElement('div');
  box.className = 'u-outside-viewport';
  const copy = svg.cloneNode() as SVGElement;
  box.append(copy);
  document.body.append(box);
  const { width, height } = copy.getBoundingClientRect();
  box.remove();
  return { width, height };
}

function serialize(svg: SVGElement) {
  const text = new XMLSerializer().serializeToString(svg);
  const isDeclared = text.slice(0, text.indexOf('>')).includes(`xmlns="${NAMESPACE}"`);
  return isDeclared ? text : text.replace('<svg', `<svg xmlns="${NAMESPACE}"`);
}

/** Saves a file through a link, or with the phone's own functions in the phone app, where links can't. */
async function download(address: string, fileName: string, contentType: string) {
  if (!Device.hybrid) {
    const link = document.createElement('a');
    Object.assign(link, { download: fileName, href: address }).click();
    return undefined;
  }
  const content = await (await fetch(address)).blob();
  return NativeFileService.nativeDownload(content, fileName, contentType);
}
