import { localize } from '@tovu/i18n';
import './columns.css';
import './texts';

type Settings = Readonly<Record<string, unknown>>;

interface JobDetailsFormProps {
  extraSettings: Settings;
  onExtraSettingsChange: (changes: Settings) => void;
  /** The details that can be shown beside a job. */
  uiMetadata: { options?: { name: string; label: string }[] };
}

/** Lets the user choose what a column shows beside each job. */
export default function JobDetailsForm({
  extraSettings,
  onExtraSettingsChange,
  uiMetadata: { options = [] },
}: JobDetailsFormProps) {
  return (
    <fieldset className="columns-job-details">
      <legend>{localize('site.columns.alsoShow')}</legend>
      {options.map(({ name, label }) => (
        <label key={name}>
          <input
            type="checkbox"
            checked={extraSettings[name] === true}
            onChange={({ target }) => onExtraSettingsChange({ [name]: target.checked })}
          />{' '}
          {label}
        </label>
      ))}
    </fieldset>
  );
}
