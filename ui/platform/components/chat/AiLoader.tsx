import { useId } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';
import { getColorTokenByName } from '../theming/tokensUtils';
import './AiLoader.css';

/** A turn takes this long. */
const TURN = '0.6s';
/** Where the steps of a turn begin. */
const STEPS = '0; 0.35; 0.7; 1';

interface Change {
  type: 'translate' | 'scale';
  values: string;
  /** How each step speeds up and slows down. */
  easing: string;
}

/** The first dot jumps to the end and grows meanwhile; the others move up. */
const DOTS: { x: number; changes: readonly Change[] }[] = [
  {
    x: 9,
    changes: [
      { type: 'translate', values: '0; 0; 46; 46', easing: '0 0 0.58 1' },
      { type: 'scale', values: '1; 1.6; 1.6; 1', easing: '0.62 0.04 0.23 0.98' },
    ],
  },
  { x: 32, changes: [{ type: 'translate', values: '0; 0; -23; -23', easing: '0.73 0.13 1 1' }] },
  { x: 55, changes: [{ type: 'translate', values: '0; 0; -23; -23', easing: '0 0 1 1' }] },
];

/** The assistant is at work. */
export function AiLoader({ ariaLabel }: { ariaLabel?: string }) {
  const id = useId();
  const [gradientId, maskId] = [`${id}-gradient`, `${id}-mask`];
  return (
    <div
      className={classNames('c-ai-loader', useBackgroundModifiers())}
      role="progressbar"
      aria-label={ariaLabel}
    >
      <svg className="c-ai-loader__svg" viewBox="0 0 64 24" aria-hidden="true" focusable="false">
        <linearGradient
          id={gradientId}
          gradientUnits="userSpaceOnUse"
          x1="0"
          y1="12"
          x2="64"
          y2="12"
        >
          <stop offset="0" stopColor={getColorTokenByName('qnt_sys_color_ai_action_enabled')} />
          <stop offset="1" stopColor={getColorTokenByName('qnt_sys_color_ai_action_hover')} />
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
          {DOTS.map(({ x, changes }) => (
            <g key={x} transform={`translate(${x} 12)`}>
              <circle r="6">
                {!PREFERS_REDUCED_MOTION &&
                  changes.map(({ type, values, easing }) => (
                    <animateTransform
                      key={type}
                      attributeName="transform"
                      type={type}
                      additive="sum"
                      dur={TURN}
                      repeatCount="indefinite"
                      calcMode="spline"
                      keyTimes={STEPS}
                      keySplines={[easing, easing, easing].join('; ')}
                      values={values}
                    />
                  ))}
              </circle>
            </g>
          ))}
        </mask>
        <rect
          width="64"
          height="24"
          rx="12"
          fill={`url(#${gradientId})`}
          mask={`url(#${maskId})`}
        />
      </svg>
    </div>
  );
}
