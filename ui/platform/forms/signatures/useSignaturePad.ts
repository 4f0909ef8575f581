import { type RefObject, useEffect, useRef } from 'react';
import SignaturePad, { type PointGroup } from 'signature_pad';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { cropPicture } from './cropPicture';

export const PAD_HEIGHT = 220;
const STROKES = { minWidth: 1.5, maxWidth: 3.5 };
/** Between what was drawn and the edge, in px. */
const MARGIN = 8;

interface SignaturePadOptions {
  wrapper: RefObject<HTMLElement | null>;
  canvas: RefObject<HTMLCanvasElement | null>;
  /** The base64 text of a PNG picture, with which the pad begins. */
  value?: string | null;
  onChange: (value: string) => void;
}

/**
 * Draws on a canvas that is as wide as its place. How fast and how hard somebody writes tells who they
 * are: of the strokes, only their picture leaves this.
 */
export function useSignaturePad({ wrapper, canvas, value, onChange }: SignaturePadOptions) {
  const pad = useRef<SignaturePad>(undefined);
  const given = useRef(value);
  const handleEnd = useEvent(() => {
    const picture = canvas.current && cropPicture(canvas.current);
    if (picture) onChange(picture);
  });

  useEffect(() => {
    const [surface, place] = [canvas.current, wrapper.current];
    if (!surface || !place) return undefined;
    const signaturePad = new SignaturePad(surface, STROKES);
    pad.current = signaturePad;
    signaturePad.addEventListener('endStroke', handleEnd);
    let drawnWidth = 0;
    const observer = new ResizeObserver(() => {
      const width = Math.floor(place.clientWidth);
      if (!width || width === drawnWidth) return;
      drawnWidth = width;
      const strokes = fitStrokes(signaturePad.toData(), width);
      resize(surface, width);
      signaturePad.clear();
      signaturePad.fromData(strokes, { clear: false });
      const picture = given.current;
      const isWanted = () => given.current === picture && drawnWidth === width;
      if (picture) drawPicture(signaturePad, picture, width, isWanted);
    });
    observer.observe(place);
    return () => {
      observer.disconnect();
      signaturePad.off();
    };
  }, [wrapper, canvas, handleEnd]);

  const clear = useEvent(() => {
    given.current = null;
    pad.current?.clear();
  });
  // Another drawing doesn't matter: it is the one that was made here.
  useEffect(() => {
    if (!value) clear();
  }, [value, clear]);
  return { clear };
}

/** Screens have more dots than pixels. */
function resize(canvas: HTMLCanvasElement, width: number) {
  const ratio = window.devicePixelRatio || 1;
  canvas.width = width * ratio;
  canvas.height = PAD_HEIGHT * ratio;
  canvas.getContext('2d')?.scale(ratio, ratio);
}

/** Strokes keep their proportions, and get smaller where they would be cut off. */
function fitStrokes(strokes: readonly PointGroup[], width: number) {
  const reach = Math.max(0, ...strokes.flatMap(({ points }) => points.map(({ x }) => x)));
  const factor = Math.min(1, (width - MARGIN) / (reach || 1));
  return strokes.map((stroke) => ({
    ...stroke,
    minWidth: stroke.minWidth * factor,
    maxWidth: stroke.maxWidth * factor,
    points: stroke.points.map((point) => ({ ...point, x: point.x * factor, y: point.y * factor })),
  }));
}

/** Shows a signature that was drawn before, as large as it was and in the middle. */
async function drawPicture(
  pad: SignaturePad,
  value: string,
  room: number,
  isWanted: () => boolean,
) {
  const address = `data:image/png;base64,${value}`;
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  // The pad may have been cleared, or be of another size by now.
  if (!isWanted()) return;
  const ratio = window.devicePixelRatio || 1;
  const factor = Math.min(
    1 / ratio,
    (room - 2 * MARGIN) / picture.width,
    (PAD_HEIGHT - 2 * MARGIN) / picture.height,
  );
  const [width, height] = [picture.width * factor, picture.height * factor];
  await pad.fromDataURL(address, {
    ...{ ratio, width, height },
    xOffset: (room - width) / 2,
    yOffset: (PAD_HEIGHT - height) / 2,
  });
}
