import type { ReactNode } from 'react';
import { joinClassNames } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { useSteadyFooter } from '../baseInput/useSteadyFooter';
import './ChoiceErrors.css';

interface ChoiceErrorsProps {
  /** What is wrong names these words as its description. */
  id: string;
  errors: readonly ReactNode[];
}

/** What is wrong with a choice, in words below it. */
export function ChoiceErrors({ id, errors }: ChoiceErrorsProps) {
  const className = joinClassNames('c-choice-errors', useBackgroundModifiers());
  return useSteadyFooter(
    errors.length > 0 && (
      <span id={id} className={className}>
        {errors.map((error, index) => (
          <span key={index}>{error}</span>
        ))}
      </span>
    ),
  );
}
