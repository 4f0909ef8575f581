import { useId } from 'react';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';

/** The points in time at which the three steps of the logo's animation begin, and its end. */
const STEPS = '0; 0.35; 0.7; 1';

export interface AiDotChange {
  type: 'translate' | 'scale';
  values: string;
  /** The easing of each of the three steps in which a dot of the assistant's logo moves. */
  easing: readonly [string, string, string];
}

interface AiDotsProps {
  className: string;
  /** The duration of the logo's animation, such as "0.6s". */
  turn: string;
  radius: number;
  dots: readonly { x: number; changes: readonly AiDotChange[] }[];
  /** The colours of the logo's gradient from left to right. */
  stops: readonly (readonly [offset: number, color: string | undefined])[];
}

/** The assistant's logo of three dots, which swap positions while a response is generated. */
export function AiDots({ className, turn, radius, dots, stops }: AiDotsProps) {
  const id = useId();
  const [gradientId, maskId] = [`${id}-gradient`, `${id}-mask`];
  return (
    <svg className={className} viewBox="0 0 64 24" aria-hidden="true" focusable="false">
      <linearGradient id={gradientId} gradientUnits="userSpaceOnUse" x1="0" y1="12" x2="64" y2="12">
        {stops.map(([offset, color]) => (
          <stop key={offset} offset={offset} stopColor={color} />
        ))}
      </linearGradient>
      <mask
        id={maskId}
        style={{ maskType: 'alpha' }}
        maskUnits="userSpaceOnUse"
        x="0"
        y="0"
        width="64"
        height="24"
      >
        {dots.map(({ x, changes }) => (
          <g key={x} transform={`translate(${x} 12)`}>
            <circle r={radius}>
              {!PREFERS_REDUCED_MOTION &&
                changes.map(({ type, values, easing }) => (
                  <animateTransform
                    key={type}
                    attributeName="transform"
                    type={type}
                    additive="sum"
                    dur={turn}
                    repeatCount="indefinite"
                    calcMode="spline"
                    keyTimes={STEPS}
                    keySplines={easing.join('; ')}
                    values={values}
                  />
                ))}
            </circle>
          </g>
        ))}
      </mask>
      <rect width="64" height="24" rx="12" fill={`url(#${gradientId})`} mask={`url(#${maskId})`} />
    </svg>
  );
}
