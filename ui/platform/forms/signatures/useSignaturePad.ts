import { type RefObject, useEffect, useRef } from 'react';
import SignaturePad, { type PointGroup } from 'signature_pad';
import { useEvent } from '../../core/react/hooks/commonHooks';

const STROKES = { minWidth: 1.5, maxWidth: 3.5 };
/** The minimum distance between a signature and the edge of the pad, in px. */
const MARGIN = 8;

interface SignaturePadOptions {
  wrapper: RefObject<HTMLElement | null>;
  canvas: RefObject<HTMLCanvasElement | null>;
  /** The signature with which the pad begins: the base64 text of a PNG picture. */
  value?: string | null;
  onChange: (value: string) => void;
}

/**
 * Draws signatures on a canvas that is as wide as its container. The speed and pressure of writing can
 * identify a person, so only a picture of the strokes is passed on.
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
    let drawn: Room = { width: 0, height: 0 };
    const observer = new ResizeObserver(() => {
      const room = { width: Math.floor(place.clientWidth), height: surface.clientHeight };
      if (!room.width || (room.width === drawn.width && room.height === drawn.height)) return;
      drawn = room;
      const strokes = fitStrokes(signaturePad.toData(), room);
      resize(surface, room);
      signaturePad.clear();
      signaturePad.fromData(strokes, { clear: false });
      const picture = given.current;
      const isWanted = () => given.current === picture && drawn === room;
      if (picture) drawPicture(signaturePad, picture, room, isWanted);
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
  // An empty `value` clears the pad. Any other value is the drawing that the pad already shows.
  useEffect(() => {
    if (!value) clear();
  }, [value, clear]);
  return { clear };
}

interface Room {
  width: number;
  height: number;
}

/** Resizes a canvas, which needs as many dots as the screen: there may be several for each CSS px. */
function resize(canvas: HTMLCanvasElement, { width, height }: Room) {
  const ratio = window.devicePixelRatio || 1;
  canvas.width = width * ratio;
  canvas.height = height * ratio;
  canvas.getContext('2d')?.scale(ratio, ratio);
}

/** Makes the whole signature smaller if a stroke would be cut off. It keeps its proportions. */
function fitStrokes(strokes: readonly PointGroup[], { width, height }: Room) {
  const points = strokes.flatMap((stroke) => stroke.points);
  const factor = Math.min(
    1,
    ...points.map(({ x, y }) =>
      Math.min((width - MARGIN) / (x || 1), (height - MARGIN) / (y || 1)),
    ),
  );
  return strokes.map((stroke) => ({
    ...stroke,
    minWidth: stroke.minWidth * factor,
    maxWidth: stroke.maxWidth * factor,
    points: stroke.points.map((point) => ({ ...point, x: point.x * factor, y: point.y * factor })),
  }));
}

/** Shows an earlier signature in the middle of the pad, smaller than before if it wouldn't fit. */
async function drawPicture(pad: SignaturePad, value: string, room: Room, isWanted: () => boolean) {
  const address = `data:image/png;base64,${value}`;
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  // Stops if the pad was cleared or has changed its size while the picture was loading.
  if (!isWanted()) return;
  const ratio = window.devicePixelRatio || 1;
  const factor = Math.min(
    1 / ratio,
    (room.width - 2 * MARGIN) / picture.width,
    (room.height - 2 * MARGIN) / picture.height,
  );
  const [width, height] = [picture.width * factor, picture.height * factor];
  await pad.fromDataURL(address, {
    ratio,
    width,
    height,
    xOffset: (room.width - width) / 2,
    yOffset: (room.height - height) / 2,
  });
}

/** The drawn part of a canvas, without the empty edge around it, as the base64 text of a PNG picture. */
function cropPicture(canvas: HTMLCanvasElement) {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d')?.getImageData(0, 0, width, height) ?? { data: [] };
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (!data[(y * width + x) * 4 + 3]) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  }
  if (right < 0) return null;
  const cropped = document.createElement('canvas');
  cropped.width = right - left + 1;
  cropped.height = bottom - top + 1;
  cropped.getContext('2d')?.drawImage(canvas, -left, -top);
  return cropped.toDataURL('image/png').split(',')[1] ?? null;
}
