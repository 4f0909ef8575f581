import type { ReactNode } from 'react';
import { joinClassNames } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { useSteadyFooter } from '../baseInput/useSteadyFooter';
import './ChoiceErrors.css';

interface ChoiceErrorsProps {
  /** The id by which a checkbox or a group of inputs refers to the errors as its description. */
  id: string;
  errors: readonly ReactNode[];
}

/** The error messages below a checkbox or a group of inputs. */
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
