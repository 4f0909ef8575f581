import { localize } from '@tovu/i18n';
import { memo, useId, useRef } from 'react';
import { useSteadyFooter } from '../../../components/formControls/baseInput/useSteadyFooter';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { reportsNothingNew } from '../reportsNothingNew';
import { SelectorBoundary } from '../SelectorBoundary';
import type { EditedParameters } from '../SelectorProps';
import { getSelectorComponent } from '../selectorComponents';
import { getShownErrors } from '../selectorErrors';
import '../texts';
import './editors.css';

interface SelectorEditorProps {
  selector: ReportSelector;
  isDisabled?: boolean;
  /** Takes a parameter's changes. Should stay the same function, so that typing renders one field only. */
  onChange: (name: string, parameters: EditedParameters) => void;
  /** The id of the title above the parameter field. */
  labelledBy?: string;
}

const NONE = {};

/** A parameter field of a report, with its errors below. Calls `onChange` only for actual changes. */
export const SelectorEditor = memo(function SelectorEditor({
  selector,
  isDisabled = false,
  onChange,
  labelledBy,
}: SelectorEditorProps) {
  const { name, label = '', depends_on_selectors } = selector;
  const options = selector.options ?? NONE;
  const parameters: EditedParameters = selector.parameters ?? NONE;
  const messagesId = useId();
  // Holds the latest changes, since the editor may report another one before they are in `parameters`.
  const known = useRef({ given: parameters, newest: parameters });
  if (known.current.given !== parameters) known.current = { given: parameters, newest: parameters };
  const report = useEvent((reported: EditedParameters) => {
    const next = reported ?? NONE;
    if (reportsNothingNew(known.current.newest, next)) return;
    known.current.newest = next;
    onChange(name, next);
  });

  const errors = getShownErrors(parameters);
  // An error can appear when a click takes the focus from a field. What is clicked must not move away.
  const messages = useSteadyFooter(
    errors.map((error) => (
      <p key={error} className="c-selector-editor__message">
        {error}
      </p>
    )),
  );
  const Editor = getSelectorComponent(selector);
  if (!Editor) return null;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset has its own look.
    <div
      role="group"
      className="c-selector-editor"
      aria-labelledby={labelledBy}
      aria-label={labelledBy ? undefined : label}
      aria-describedby={errors.length ? messagesId : undefined}
    >
      <SelectorBoundary
        source={parameters}
        renderError={() => (
          <p className="c-selector-editor__message" role="alert">
            {localize('reports.cannotShowParameter')}
          </p>
        )}
      >
        <Editor
          selectorName={name}
          label={label}
          options={options}
          parameters={parameters}
          dependsOnSelectors={depends_on_selectors}
          isDisabled={isDisabled}
          onChange={report}
        />
      </SelectorBoundary>
      <div id={messagesId} aria-live="polite">
        {messages}
      </div>
    </div>
  );
});
