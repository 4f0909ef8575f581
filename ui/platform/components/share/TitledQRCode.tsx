import { QRCodeSVG } from 'qrcode.react';
import type { Ref } from 'react';

/** All in px. */
const SIZE = 400;
const MARGIN = 20;
const FRAME = 8;
const BAND = 60;
const RADIUS = 12;
const FONT_SIZE = 45;
const WIDTH = SIZE + 2 * FRAME;
/** The page's font; elsewhere the viewer's own takes its place. */
const FONT = '"Figtree Variable", sans-serif';

interface TitledQRCodeProps {
  title: string;
  link: string;
  ref?: Ref<SVGSVGElement>;
}

/** A QR code with its title on the frame. It can be saved as a file by itself. */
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

/** As large as fits. With a fixed length, it also does in a font that is wider than ours. */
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
