/*
 * Two sample popups around the same incident form, which differ in who holds the form's state. In
 * `OneForm`, `useFluentForm` holds the tree, and a save goes through its validation and request
 * handling with promises made on the spot, so no service is needed. In `WithTabsAndPerson`, the
 * component itself holds one tree per tab and hands the popup the selected one.
 */
import { type ReactNode, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import type { FormNode } from '../../forms/pageModel';
import { useFluentForm } from '../saving/useFluentForm';
import { FluentFormPopup } from './FluentFormPopup';

const CATEGORIES = [
  { id: 1, title: 'What happened' },
  { id: 2, title: 'Claim' },
];
/**
 * Shown only in a popup with tabs or `hasBackgroundColor`, since the popup otherwise leaves out
 * the header that receives it.
 */
const PERSON = {
  id: 1005,
  employeeId: 'HV-0005',
  fullName: 'Ioana Pătrașcu',
  nameAbbreviation: 'IP',
};

const text = (name: string, label: string) => build.newTextInput().setName(name).setLabel(label);

/**
 * Without an argument, the required `reason` starts empty, while the required `place` is already
 * filled.
 */
const buildIncident = (reason = '') =>
  build
    .newForm()
    .setWidgets([
      build
        .newWidget()
        .setName('incident')
        .setFields([
          text('place', 'Place').setValue('Hall 3').setIsRequired(true),
          text('witness', 'Witness'),
          build.newTextArea().setName('story').setLabel('What happened?').setIsWide(true),
          text('reason', 'Reason').setValue(reason).setIsRequired(true),
        ]),
      build
        .newWidget()
        .setName('follow-up')
        .setFields([text('doctor', 'Doctor'), text('days', 'Days off')]),
    ])
    .toPlainObject();

const Frame = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      width: 'min(100%, 560px)',
      border: '1px solid var(--color-line)',
      background: 'var(--color-surface)',
      color: 'var(--color-ink)',
      '--focus-ring': 'var(--on-light-focus-ring)',
    }}
  >
    <LightBackgroundThemingComp>{children}</LightBackgroundThemingComp>
  </div>
);

/** The service refuses the first save, and accepts the second one. */
export function OneForm() {
  const form = useFluentForm({ fluentFormModelBuilderFn: buildIncident });
  const [isKnown, setIsKnown] = useState(false);
  const save = () => {
    if (!form.validate()) return;
    // The handler still reads the old `isKnown` below: the first save that passes validation sees
    // `false` and is refused, and the next one sees `true`. A save stopped by validation doesn't
    // count.
    setIsKnown(true);
    // The bare body is enough, without the `response` around it that a request's error has.
    const refusal = {
      user_messages: [{ severity: 'ERROR', text: 'Hall 3 is closed on Sundays.' }],
    };
    form.handleRawRequest(isKnown ? Promise.resolve({}) : Promise.reject(refusal));
  };
  return (
    <Frame>
      <FluentFormPopup
        title="Incident 2041"
        onClose={() => {}}
        fluentFormModel={form.fluentFormModel}
        onChangeFluentFormModel={form.changeFluentFormModel}
        renderToolbar={() => <StyledButton primary label="Save" onClick={save} />}
      />
    </Frame>
  );
}

export function WithTabsAndPerson() {
  const [tab, setTab] = useState(1);
  // The keys have to match the ids in `CATEGORIES`, since `forms[tab]` finds the tree by the
  // selected id.
  const [forms, setForms] = useState<Record<number, FormNode>>({
    1: buildIncident(),
    2: buildIncident('Slipped'),
  });
  return (
    <Frame>
      <FluentFormPopup
        title="Incident 2041"
        categories={CATEGORIES}
        selectedCategoryId={tab}
        onCategoryChange={(id) => setTab(Number(id))}
        employeeQuickLinksData={PERSON}
        isRenderEmployeeLinks
        isRenderNotes
        fluentFormModel={forms[tab]}
        onChangeFluentFormModel={(next) => setForms((now) => ({ ...now, [tab]: next }))}
        renderToolbar={() => <StyledButton primary label="Save" />}
      />
    </Frame>
  );
}
