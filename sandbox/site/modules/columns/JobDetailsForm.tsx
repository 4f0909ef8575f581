import { localize } from '@tovu/i18n';
import './columns.css';
import './texts';

type Settings = Readonly<Record<string, unknown>>;

interface JobDetailsFormProps {
  extraSettings: Settings;
  onExtraSettingsChange: (changes: Settings) => void;
  /** What can stand behind the job. */
  uiMetadata: { options?: { name: string; label: string }[] };
}

/** What people read beside a job. */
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
