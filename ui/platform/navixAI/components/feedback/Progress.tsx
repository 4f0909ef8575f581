/*
 * Draws three moving dots as a progress bar without a value. The constants describe one turn of
 * the animation, and `AiDots` gets them together with the colours. The dots end a turn on the
 * places where it began, so the repetition shows no break.
 */
import type { ComponentProps } from 'react';
import { AiDots } from '../../../components/chat/AiDots';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import './Progress.css';

/**
 * One curve for each of the three steps between four values.
 */
const JUMP = ['0 0 0.58 1', '0 0 0.58 1', '0 0 0.58 1'] as const;
/**
 * Rests, moves 23 to the left and rests again. 23 is the distance between neighbouring dots: 32 -
 * 9 and 55 - 32. The first dot travels 46, from 9 to 55, and takes the place of the last.
 */
const MOVE_UP = { type: 'translate', values: '0; 0; -23; -23', easing: JUMP } as const;

/** The left dot jumps, growing, to the right end, and the others shift one place. */
const DOTS: ComponentProps<typeof AiDots>['dots'] = [
  {
    x: 9,
    changes: [
      { type: 'translate', values: '0; 0; 46; 46', easing: JUMP },
      {
        type: 'scale',
        values: '1; 1.6; 1.6; 1',
        easing: ['0.62 0.04 0.23 0.98', '0 0 1 1', '0.73 0.13 1 1'],
      },
    ],
  },
  { x: 32, changes: [MOVE_UP] },
  { x: 55, changes: [MOVE_UP] },
];

/**
 * Pairs of position and colour; from 0.75 on, the colour stays the same.
 */
const STOPS = [
  [0, '#6DAAF2'],
  [0.75, '#5F249F'],
  [1, '#5F249F'],
] as const;

/**
 * Pass one of the two, so that the progress bar has a name for screen readers.
 */
interface ProgressProps {
  ariaLabel?: string;
  ariaLabelledBy?: string;
}

/** Shown while the assistant prepares an answer. */
export const Progress = ({ ariaLabel, ariaLabelledBy }: ProgressProps) => (
  <div
    className={classNames('c-progress', useBackgroundModifiers())}
    role="progressbar"
    aria-label={ariaLabel}
    aria-labelledby={ariaLabelledBy}
  >
    <AiDots className="c-progress__svg" turn="1s" radius={5} dots={DOTS} stops={STOPS} />
  </div>
);
