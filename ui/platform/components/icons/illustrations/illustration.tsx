import type { ReactElement, SVGProps } from 'react';
import './illustration.css';

const role = (name: string, fill: string) => ({ className: `svg-${name}`, fill });

/** The disc behind illustrations. The stylesheet sets its colour; without it, this grey applies. */
const backdrop = { ...role('bg1-color', '#F5F5F5'), opacity: 0.807 };
export const shadow = role('bg2-color', '#E8E8E8');
export const white = role('surface-light-color', '#fff');
export const pale = role('grey-light-color', '#C9C9C9');
export const light = role('light-color', '#ACACAC');
export const half = role('grey-dark', '#989898');
export const main = role('middle-color', 'gray');
export const dark = role('dark-color', '#494949');

/** The shadow of a shape lies at the lower right, since the light comes from the upper left. */
export const cast = { ...shadow, transform: 'translate(6 6)' };

/** Darkens the side of a shape that is turned away from the light. */
export const shade = { ...dark, opacity: 0.2 };

/** A line in the given colour. By default, all lines have the same width. */
export const line = (color: typeof white, width = 4) => ({
  ...color,
  fillOpacity: 0,
  stroke: color.fill,
  strokeWidth: width,
  strokeLinecap: 'round' as const,
  strokeLinejoin: 'round' as const,
});

/** A filled shape with rounded corners. The rounding makes it larger by the radius on all sides. */
export const soft = (color: typeof white, radius = 3) => ({
  ...line(color, radius * 2),
  fillOpacity: 1,
});

/** A component that renders the shapes. The shapes are created once, however often it renders. */
export function picture(name: string, size: number, shapes: ReactElement) {
  const drawing = <g className={name}>{shapes}</g>;
  return (props: SVGProps<SVGSVGElement>) => (
    <svg viewBox={`0 0 ${size} ${size}`} fill="none" aria-hidden="true" {...props}>
      {drawing}
    </svg>
  );
}

/** A shape on the disc that all large illustrations share. With its shadow, the shape is centred. */
export const illustration = (name: string, shapes?: ReactElement) =>
  picture(
    `${name}-128`,
    128,
    <>
      <circle {...backdrop} cx="64" cy="64" r="56" />
      {shapes}
    </>,
  );
