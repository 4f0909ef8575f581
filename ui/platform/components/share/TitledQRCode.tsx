import { QRCodeSVG } from 'qrcode.react';
import type { Ref } from 'react';

/** The width and height of the white area that contains the QR code, in px. */
const SIZE = 400;
const MARGIN = 20;
const FRAME = 8;
const BAND = 60;
const RADIUS = 12;
const FONT_SIZE = 45;
const WIDTH = SIZE + 2 * FRAME;
/** The page's font. Where a saved picture is opened without this font, another one is used. */
const FONT = '"Figtree Variable", sans-serif';

interface TitledQRCodeProps {
  title: string;
  link: string;
  ref?: Ref<SVGSVGElement>;
}

/** A QR code with its title on the frame. The picture doesn't depend on the page's styles. */
export function TitledQRCode({ title, link, ref }: TitledQRCodeProps) {
  const height = WIDTH + (title ? BAND : 0);
  return (
    <svg
      ref={ref}
      xmlns="http://www.w3.org/2000/svg"
      className="c-qr"
      role="img"
      aria-label={title || link}
      width={WIDTH}
      height={height}
      viewBox={`0 0 ${WIDTH} ${height}`}
    >
      <rect width={WIDTH} height={height} rx={RADIUS} fill="#000" />
      <rect x={FRAME} y={FRAME} width={SIZE} height={SIZE} rx={RADIUS} fill="#fff" />
      <QRCodeSVG
        x={FRAME + MARGIN}
        y={FRAME + MARGIN}
        size={SIZE - 2 * MARGIN}
        value={link}
        role="presentation"
      />
      {title && <Title title={title} />}
    </svg>
  );
}

/** The QR code's title, as large as it fits. `textLength` keeps it from growing in a wider font. */
function Title({ title }: { title: string }) {
  const width = measure(title);
  const length = Math.min(width, SIZE - 2 * MARGIN);
  const fontSize = (FONT_SIZE * length) / width;
  return (
    <text
      className="c-qr__label"
      x={WIDTH / 2}
      y={SIZE + FRAME + BAND / 2 + fontSize / 2}
      fill="#fff"
      fontFamily={FONT}
      fontSize={fontSize}
      textAnchor="middle"
      textLength={length}
      lengthAdjust="spacingAndGlyphs"
    >
      {title}
    </text>
  );
}

let context: CanvasRenderingContext2D | null = null;

function measure(title: string) {
  context ??= document.createElement('canvas').getContext('2d');
  if (!context) return SIZE;
  context.font = `${FONT_SIZE}px ${FONT}`;
  return context.measureText(title).width || 1;
}
