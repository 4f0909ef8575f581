/*
 * Demonstrates the additional-settings forms with sample data. `Forms` shows a form for each type
 * in one of three states of its options, next to the parameters that it would send as JSON.
 * `Buttons` shows the two looks of the button that opens such a form. Applied selectors are kept
 * in component state in place of a real report.
 */
import { useState } from 'react';
import { ButtonsTabs, ButtonTab } from '../../../components/display/ButtonsTabs';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { AdditionalSettingsButton } from './AdditionalSettingsButton';
import { settingsContainers } from './settingsContainers';
import { SETTINGS_FORMS } from './settingsForms';
import { settingsSamples } from './settingsSamples.example';
import type { AdditionalSettingsType } from './settingsTypes';
import './SpecialSettings.example.css';

/**
 * The cast is needed because `Object.keys` returns plain strings. A type added to `SETTINGS_FORMS`
 * turns up here by itself, and `createSelector` then needs a sample for it.
 */
const TYPES = Object.keys(SETTINGS_FORMS) as AdditionalSettingsType[];
const STATES = ['full', 'empty', 'missing'] as const;
type State = (typeof STATES)[number];

/** A report's additional settings, with options that are complete, empty or missing in the response. */
function createSelector(type: AdditionalSettingsType, state: State): ReportSelector {
  const { parameters, options } = settingsSamples[type];
  // Keeps the name of each option list but empties the list, which differs from the `missing`
  // state, where `options` itself is undefined.
  const empty = Object.fromEntries(Object.keys(options).map((name) => [name, []]));
  return {
    name: type,
    type,
    is_visible: true,
    parameters: state === 'full' ? parameters : {},
    options: { full: options, empty, missing: undefined }[state],
  };
}

/** The forms for reports' additional settings, such as a font size, and what their Apply buttons send. */
export function Forms() {
  const [state, setState] = useState<State>('full');
  return (
    <div className="x-settings">
      <ButtonsTabs selectedTab={state} onTabChange={(id) => setState(id as State)}>
        {STATES.map((id) => (
          <ButtonTab key={id} id={id}>
            {id}
          </ButtonTab>
        ))}
      </ButtonsTabs>
      {TYPES.map((type) => (
        <Form key={`${type} ${state}`} type={type} state={state} />
      ))}
    </div>
  );
}

function Form({ type, state }: { type: AdditionalSettingsType; state: State }) {
  // Created once per mount. The key in `Forms` contains the state, so switching tabs mounts a new
  // form instead of keeping the old selector.
  const [opened] = useState(() => createSelector(type, state));
  // Starts with the completed parameters, so the JSON shows what `complete` adds before anything
  // is applied. Afterwards, it shows whatever `onApply` received.
  const [sent, setSent] = useState(() => ({
    ...opened,
    parameters: SETTINGS_FORMS[type].complete?.(opened) ?? opened.parameters,
  }));
  const Content = settingsContainers[type];
  return (
    <section className="x-settings__form" aria-label={type}>
      <div className="x-settings__panel">
        <Content selector={opened} onApply={setSent} />
      </div>
      <pre>{JSON.stringify(sent.parameters, null, 1)}</pre>
    </section>
  );
}

/** The buttons that open a report's additional settings, in the report's header and in its menu. */
export function Buttons() {
  // Both buttons share this list, so settings applied through one are what the other opens with.
  const [selectors, setSelectors] = useState(() => [createSelector('PayrollRegister', 'full')]);
  return (
    <>
      {(['icon-button', 'menu-button'] as const).map((appearance) => (
        <AdditionalSettingsButton
          key={appearance}
          appearance={appearance}
          selectors={selectors}
          onApply={setSelectors}
        />
      ))}
    </>
  );
}
