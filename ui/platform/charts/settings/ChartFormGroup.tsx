import { type ReactNode, useId } from 'react';
import './ChartForm.css';

interface ChartFormGroupProps {
  title: ReactNode;
  isRequired?: boolean;
  onDoubleClick?: () => void;
  children: ReactNode;
}

/** A group of fields in a chart's form, with a title. */
export function ChartFormGroup({
  title,
  isRequired,
  onDoubleClick,
  children,
}: ChartFormGroupProps) {
  const titleId = useId();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out like this in all browsers.
    <div role="group" aria-labelledby={titleId} className="c-chart-form__group">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a double click is only a shortcut. */}
      <div id={titleId} className="c-chart-form__heading" onDoubleClick={onDoubleClick}>
        {title}
        {isRequired && (
          <span className="c-chart-form__required-mark" aria-hidden="true">
            *
          </span>
        )}
      </div>
      {children}
    </div>
  );
}
