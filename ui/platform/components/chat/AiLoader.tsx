/*
 * Describes the movement of the assistant's dots and renders them as a progress indicator without
 * a value. The shifts form a cycle: 9 + 46 = 55, 32 - 23 = 9 and 55 - 23 = 32. Each turn therefore
 * ends with dots on the same three positions as at its start, and the repetition shows no jump.
 * Changing one position means adapting the shifts as well.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { getColorTokenByName } from '../theming/tokensUtils';
import { AiDots } from './AiDots';
import './AiLoader.css';

/**
 * Repeats one easing for all three steps, since an animation with four key times needs a spline
 * for each interval between them.
 */
const evenly = (easing: string) => [easing, easing, easing] as const;

/** The first dot moves to the end and is larger meanwhile. The others move one position ahead. */
const DOTS: ComponentProps<typeof AiDots>['dots'] = [
  {
    x: 9,
    changes: [
      { type: 'translate', values: '0; 0; 46; 46', easing: evenly('0 0 0.58 1') },
      { type: 'scale', values: '1; 1.6; 1.6; 1', easing: evenly('0.62 0.04 0.23 0.98') },
    ],
  },
  {
    x: 32,
    changes: [{ type: 'translate', values: '0; 0; -23; -23', easing: evenly('0.73 0.13 1 1') }],
  },
  {
    x: 55,
    changes: [{ type: 'translate', values: '0; 0; -23; -23', easing: evenly('0 0 1 1') }],
  },
];

/** Shows that the assistant is generating a response. */
export const AiLoader = ({ ariaLabel }: { ariaLabel?: string }) => (
  <div
    className={classNames('c-ai-loader', useBackgroundModifiers())}
    role="progressbar"
    aria-label={ariaLabel}
  >
    <AiDots
      className="c-ai-loader__svg"
      turn="0.6s"
      radius={6}
      dots={DOTS}
      stops={[
        [0, getColorTokenByName('qnt_sys_color_ai_action_enabled')],
        [1, getColorTokenByName('qnt_sys_color_ai_action_hover')],
      ]}
    />
  </div>
);
