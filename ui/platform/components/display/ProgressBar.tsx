import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { formatPercent } from '../../core/numbers/numberFormatUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { isHexColor } from '../../runtime/theme/colorUtils';
import '../icons/glyphStyles';
import './ProgressBar.css';
import './texts';

interface StepProgress {
  step: number;
  totalSteps: number;
}
/** A percentage, or steps done out of a total. */
type Progress = number | StepProgress;

const SIZE = { SMALL: 'SMALL' } as const;
const BAR_BG_COLOR = { WHITE: 'WHITE' } as const;
const BAR_WIDTH = { FULL_WIDTH: 'FULL_WIDTH' } as const;

export interface ProgressBarProps {
  progress?: Progress;
  /** The text above the progress bar. `icon` is the class of the icon before the text. */
  status?: ReactNode;
  icon?: string;
  /** The text under the progress bar. */
  description?: ReactNode;
  /** Further content, after the percentage or the number of steps that the bar shows itself. */
  children?: ReactNode;
  statusClass?: string;
  progressClass?: string;
  descriptionClass?: string;
  classNames?: string;
  /** Announced to screen readers after each change, instead of the progress in figures. */
  ariaLabel?: string;
  modifications?: {
    size?: keyof typeof SIZE;
    /** `colorCode` is the fill's colour: # and six hexadecimal digits. */
    bar?: {
      colorCode?: string;
      bgColor?: keyof typeof BAR_BG_COLOR;
      width?: keyof typeof BAR_WIDTH;
    };
  };
}

/** Shows how much of a task is done, and announces changes to screen readers. */
export function ProgressBar({
  progress = 0,
  status,
  icon,
  description,
  children,
  statusClass,
  progressClass,
  descriptionClass,
  classNames: rootClasses,
  ariaLabel = '',
  modifications: { size, bar = {} } = {},
}: ProgressBarProps) {
  const { width, amount } = measure(progress);
  const isSmall = size === SIZE.SMALL && 'm-small';
  const surface = useBackgroundModifiers();
  return (
    <div className={classNames('progress-bar-component', isSmall, surface, rootClasses)}>
      <div className={classNames('progress-status', statusClass)}>
        {icon && <i className={icon} aria-hidden="true" />}
        {status}
      </div>
      <div className="progress-container">
        <div className="u-outside-viewport" aria-live="polite" aria-atomic="true">
          {useAnnouncement(progress, ariaLabel)}
        </div>
        <div
          className={classNames(
            'progress-bar',
            isSmall,
            bar.width === BAR_WIDTH.FULL_WIDTH && 'm-full-width',
            bar.bgColor === BAR_BG_COLOR.WHITE && 'm-white-bar',
          )}
        >
          <div
            className={classNames('progress-value', progressClass)}
            style={{ width, background: getFill(bar.colorCode, surface.length > 0) }}
          />
        </div>
        <span className="amount">{amount}</span>
        {children}
      </div>
      {description && (
        <div className={classNames('description', descriptionClass)}>{description}</div>
      )}
    </div>
  );
}
ProgressBar.SIZE = SIZE;
ProgressBar.BAR_BG_COLOR = BAR_BG_COLOR;
ProgressBar.BAR_WIDTH = BAR_WIDTH;

/** Adapts a colour that was chosen for a white background, if the background is dark. */
function getFill(color: string | undefined, isOnDark: boolean) {
  if (!isHexColor(color)) return undefined;
  return isOnDark ? `color-mix(in oklch, ${color} 40%, var(--on-dark-ink))` : color;
}

function measure(progress: Progress) {
  if (typeof progress === 'number')
    return { width: `${progress}%`, amount: formatPercent(progress) };
  const { step, totalSteps } = progress;
  if (!(totalSteps > 0 && step >= 0)) return { width: '0%', amount: '0/0' };
  return { width: `${(step / totalSteps) * 100}%`, amount: `${step}/${totalSteps}` };
}

/** The announcement for screen readers. Initially empty, since a live region's first text isn't read. */
function useAnnouncement(progress: Progress, label: string) {
  const [text, setText] = useState('');
  const previous = useRef<Progress>(0);
  useEffect(() => {
    if (progress === previous.current) return;
    setText(label || describeChange(progress, previous.current));
    previous.current = progress;
  }, [progress, label]);
  return text;
}

function describeChange(progress: Progress, previous: Progress) {
  if (typeof progress !== 'number') {
    const { step, totalSteps } = progress;
    if (!(totalSteps > 0)) return '';
    return localize('core.progressBar.stepChange', { completedStep: step, totalSteps });
  }
  const isMore = progress > (typeof previous === 'number' ? previous : 0);
  return localize(`core.progressBar.${isMore ? 'increased' : 'decreased'}`, {
    percentage: progress,
  });
}
