import { cloneElement, type ReactElement, type ReactNode, useId } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { ChoiceErrors } from '../formControls/inputs/ChoiceErrors';

interface DescribedProps {
  'aria-describedby'?: string;
}

/** Renders an input with its error texts below, which also describe it for screen readers. */
export function DescribedChoice({
  errors,
  children,
}: {
  errors: readonly ReactNode[];
  children: ReactElement<DescribedProps>;
}) {
  const id = useId();
  const ofOwner = children.props['aria-describedby'];
  const description = joinClassNames(ofOwner, errors.length ? id : '') || undefined;
  return (
    <>
      {cloneElement(children, { 'aria-describedby': description })}
      <ChoiceErrors id={id} errors={errors} />
    </>
  );
}
