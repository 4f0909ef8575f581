import type { ReactElement, SVGProps } from 'react';
import './illustration.css';

const role = (name: string, fill: string) => ({ className: `svg-${name}`, fill });

/** What a shape is in its picture. The style sheet colours each role; these are its plain greys. */
const backdrop = { ...role('bg1-color', '#F5F5F5'), opacity: 0.807 };
export const shadow = role('bg2-color', '#E8E8E8');
export const white = role('surface-light-color', '#fff');
export const pale = role('grey-light-color', '#C9C9C9');
export const light = role('light-color', '#ACACAC');
export const half = role('grey-dark', '#989898');
export const main = role('middle-color', 'gray');
export const dark = role('dark-color', '#494949');

/** Where the shadow of a body lies: the light comes from the upper left. */
export const cast = { ...shadow, transform: 'translate(6 6)' };

/** Lies over the side of a body that is turned away from the light. */
export const shade = { ...dark, opacity: 0.2 };

/** A line in the colour of a role; details are drawn with one width, the default. */
export const line = (color: typeof white, width = 4) => ({
  ...color,
  fillOpacity: 0,
  stroke: color.fill,
  strokeWidth: width,
  strokeLinecap: 'round' as const,
  strokeLinejoin: 'round' as const,
});

/** A body with straight edges, which grows by the radius of its rounded corners. */
export const soft = (color: typeof white, radius = 3) => ({
  ...line(color, radius * 2),
  fillOpacity: 1,
});

/** A component that draws the shapes; they are built once, however often it is drawn. */
export function picture(name: string, size: number, shapes: ReactElement) {
  const drawing = <g className={name}>{shapes}</g>;
  return (props: SVGProps<SVGSVGElement>) => (
    <svg viewBox={`0 0 ${size} ${size}`} fill="none" aria-hidden="true" {...props}>
      {drawing}
    </svg>
  );
}

/** An object on the disc that all large drawings share; with its shadow it is centred there. */
export const illustration = (name: string, shapes?: ReactElement) =>
  picture(
    `${name}-128`,
    128,
    <>
      <circle {...backdrop} cx="64" cy="64" r="56" />
      {shapes}
    </>,
  );
