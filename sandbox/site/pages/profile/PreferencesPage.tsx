/*
 * Lets the user choose the language, the first day of the week and the way of signing, and saves
 * these choices together. The loaded settings go to the inner form, which keeps the edited choices
 * next to the saved ones. Their comparison decides whether Save is enabled, whether the form can
 * be submitted and whether the page reports unsaved changes. The password has its own component
 * below the form and takes no part in this state.
 */
import { localize } from '@tovu/i18n';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { RadioButton } from '../../../../ui/platform/components/selection/RadioButton';
import { RadioButtonGroup } from '../../../../ui/platform/components/selection/RadioButtonGroup';
import { SelectUnified } from '../../../../ui/platform/components/selection/SelectUnified';
import { getLocalizedWeekdays } from '../../../../ui/platform/core/dates/calendarUtils';
import { useDirtyState } from '../../../../ui/platform/core/unsavedChanges/useDirtyState';
import { deepEqual } from '../../../../ui/platform/runtime/objects/objectUtils';
import {
  chooseLocale,
  LANGUAGES,
  loadSettings,
  type Settings,
  saveSettings,
} from '../../data/settings';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { useSavedForm } from '../../parts/useSavedForm';
import { PasswordSetting } from './PasswordSetting';
import './PreferencesPage.css';
import '../../../../ui/platform/components/modals/texts';
import '../../layout/texts';
import './texts';

/** The ways of signing documents, each with the key of its text. */
const SIGNING_METHODS = [
  { value: 'WET', label: 'site.settings.signing.hand' },
  { value: 'PASSWORD', label: 'site.settings.signing.password' },
  { value: 'NAME_ENTRY', label: 'site.settings.signing.name' },
  { value: 'LAST_4_OF_SSN', label: 'site.settings.signing.number' },
  { value: 'DOCUSIGN', label: 'site.settings.signing.outside' },
];

/**
 * This element is created while the module loads, before the declaration of PreferencesForm
 * further down. That works because function declarations are hoisted. If the form were a const
 * with an arrow function, this line would throw.
 */
const waiting = (
  <LoadingForm>
    <PreferencesForm settings={{ locale: '', first_week_day: '', signing_method: '' }} />
  </LoadingForm>
);

/** The user's settings, such as the language of the site. */
export const PreferencesPage = () => (
  <CardPage title={localize('site.preferences')} subtitle={localize('site.settings.subtitle')}>
    <Loaded load={loadSettings} skeleton={waiting}>
      {(settings) => <PreferencesForm settings={settings} />}
    </Loaded>
    <PasswordSetting />
  </CardPage>
);

/**
 * The language is changed in another way than the rest: chooseLocale gets all current choices and
 * its result goes to `change`, while the other two inputs pass just their own field.
 */
function PreferencesForm({ settings }: { settings: Settings }) {
  // After a successful save the page is reloaded. The client shows failures.
  const form = useSavedForm(settings, saveSettings, loadSettings);
  // The inputs show and edit `chosen`. `saved` serves for the comparison below.
  const { data: chosen, saved, change, save, isSaving } = form;
  // Compares content instead of remembering clicks. Going from WET to PASSWORD and back to WET
  // therefore leaves nothing to save, and the button is disabled again.
  const isDirty = !deepEqual(chosen, saved);
  useDirtyState(isDirty);
  // A form can also be submitted without its button, for example with the Enter key, so the submit
  // handler is left out as well when nothing has changed.
  return (
    <FormControl {...form.formProps} onSubmit={isDirty ? save : undefined}>
      <div className="site-preferences">
        <SelectUnified
          label={localize('site.language')}
          options={LANGUAGES.map(({ locale, name }) => ({ value: locale, label: name }))}
          value={chosen.locale}
          onChange={(locale) => change(chooseLocale(chosen, String(locale)))}
        />
        <SelectUnified
          label={localize('site.settings.firstDay')}
          options={getLocalizedWeekdays({ firstWeekDayNumber: 1 }).map(({ id, label }) => ({
            value: id,
            label,
          }))}
          value={chosen.first_week_day}
          onChange={(day) => change({ first_week_day: String(day) })}
        />
        <RadioButtonGroup
          label={localize('site.settings.signing.label')}
          name="signing_method"
          value={chosen.signing_method}
          onChange={(method) => change({ signing_method: String(method) })}
        >
          {SIGNING_METHODS.map(({ value, label }) => (
            <RadioButton key={value} label={localize(label)} value={value} />
          ))}
        </RadioButtonGroup>
      </div>
      <FormActions>
        <StyledButton
          primary
          label={localize('actions.save')}
          disabled={!isDirty}
          aria-busy={isSaving}
          onClick={save}
        />
      </FormActions>
    </FormControl>
  );
}
