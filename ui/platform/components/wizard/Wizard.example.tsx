/*
 * Shows the wizards in several settings, most of them through `Example`, which plays the part of
 * the owner. It holds the steps and the id of the shown one, and passes both to the wizard. Moves
 * inside the wizard come back through `onNavigate`, whereas "Next" changes the owner's state
 * directly and the wizard follows the new props.
 */
import { useRef, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { InlineMessages } from '../messages/InlineMessages';
import { PopupWrapper } from '../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../popups/ViewPopupService';
import type { WizardMethods } from './useWizardSteps';
import { LinearWizard, Wizard } from './Wizard';
import type { WizardProps } from './WizardComponent';

/**
 * The first step is completed, so without a `selectedStepId` an example starts at `people`.
 */
const STEPS = [
  { id: 'site', name: 'Where the warehouse is', completed: true },
  { id: 'people', name: 'Who works there' },
  { id: 'hours', name: 'Opening hours, also on days on which the rest of the company is closed' },
  { id: 'check', name: 'Check all' },
];

type Options = Partial<WizardProps> & { kind?: typeof Wizard | typeof LinearWizard };

/** A click on "Next" completes the step and shows the next one. */
function Example({ steps: first = STEPS, kind: Kind = LinearWizard, ...options }: Options) {
  const [steps, setSteps] = useState(first);
  // `selectedStepId` gives just the start. Further down, `options` is spread before the props that
  // `Example` controls, so the current id replaces it.
  const [shown, setShown] = useState(options.selectedStepId);
  // Needed for "Back", which asks the wizard for the previous step and so passes through
  // `onNavigate`.
  const wizard = useRef<WizardMethods>(null);
  // Puts the steps of groups in one row, where an entry without steps stands for itself. `GROUPED`
  // becomes `site`, `alone`, `people`, `hours`, `closed`.
  const plain = steps.flatMap((entry) => entry.steps ?? [entry]);
  // Takes the step that was asked for, or else the first one not completed: `alone` in `GROUPED`.
  // If all are completed, the first step is shown.
  const step =
    plain.find(({ id }) => id === shown) ?? plain.find(({ completed }) => !completed) ?? plain[0];
  // Undefined after the last step, which turns the label of the button into "Done".
  const next = plain[plain.findIndex(({ id }) => id === step?.id) + 1];
  const finish = () => {
    // Works on groups and on steps alike, by id alone, so an id must not occur twice among them.
    const mark = <Entry extends { id: unknown }>(entry: Entry) =>
      entry.id === step?.id ? { ...entry, completed: true } : entry;
    // Inner steps are marked first, then the entry around them. Entries without steps get `steps:
    // undefined`, which `plain` treats like a missing list.
    setSteps(steps.map((entry) => mark({ ...entry, steps: entry.steps?.map(mark) })));
    if (next) setShown(next.id);
  };
  return (
    <Kind
      {...options}
      ref={wizard}
      steps={steps}
      selectedStepId={step?.id}
      onNavigate={async ({ id }) => setShown(id)}
    >
      <Wizard.Header title={step?.name}>
        <Wizard.Subtitle>What isn’t known yet can be added later.</Wizard.Subtitle>
      </Wizard.Header>
      <Wizard.Content>
        <div id={String(step?.id)} role="tabpanel" aria-label={step?.name}>
          <TextInput key={step?.id} label="Note" />
        </div>
      </Wizard.Content>
      <Wizard.Footer>
        <StyledButton primary label={next ? 'Next' : 'Done'} onClick={finish} />
        <StyledButton label="Back" onClick={() => wizard.current?.prevStep()} />
      </Wizard.Footer>
      {options.children}
    </Kind>
  );
}

export const Linear = () => <Example />;

/**
 * `alone` has no steps of its own, so it is a step and a group at once. The wizard heads it with
 * its position, as group 2.
 */
const GROUPED = [
  { id: 'company', name: 'Company', steps: STEPS.slice(0, 1) },
  { id: 'alone', name: 'Insurance', isNavigationAllowed: true },
  {
    id: 'warehouse',
    name: 'Warehouse',
    steps: [
      { id: 'people', name: 'People', completed: true },
      { id: 'hours', name: 'Hours', isNavigationAllowed: true, class: 'error' },
      { id: 'closed', name: 'Holidays', completed: true, isListEnabled: false },
    ],
  },
];

export const Grouped = () => (
  <Example kind={Wizard} steps={GROUPED} isProgressBarEnabled>
    <Wizard.RightPanel>
      <h4>Who can help</h4>
      <p>Ioana Pătrașcu has opened three warehouses.</p>
    </Wizard.RightPanel>
  </Example>
);

export const StepsAbove = () => <Example isAside={false} />;

/**
 * With every step completed none is left to do, so the wizard opens at the first.
 */
export const Finished = () => (
  <Example
    steps={STEPS.map((step) => ({ ...step, completed: true }))}
    isProgressBarEnabled
    progressBarDetails={{ description: 'The warehouse opens on Monday.' }}
  />
);

/** A wizard with less space than on a phone. */
export const Narrow = () => (
  <div style={{ maxWidth: 328 }}>
    <Example isProgressBarEnabled />
  </div>
);

/**
 * The rejected promise keeps the wizard at its step, and the message tells the user why.
 */
export const Refusing = () => {
  const [refused, setRefused] = useState('');
  return (
    <Wizard
      steps={STEPS.map((step) => ({ ...step, isNavigationAllowed: true }))}
      onNavigate={async ({ name }) => {
        // Has to come before the error, which ends the function.
        setRefused(name);
        throw new Error('The note is missing.');
      }}
    >
      <Wizard.Content>
        <TextInput label="Note" />
        {refused && (
          <InlineMessages>
            <InlineMessages.Error>{`“${refused}” opens once there is a note.`}</InlineMessages.Error>
          </InlineMessages>
        )}
      </Wizard.Content>
    </Wizard>
  );
};

const InWindow = ({ close }: ShownInPopup) => (
  <PopupWrapper onClose={() => close?.()}>
    <PopupWrapper.Header title="Open a warehouse" />
    <PopupWrapper.Body>
      <Example />
    </PopupWrapper.Body>
  </PopupWrapper>
);

/**
 * The element is created without `close`, so `InWindow` calls that only if it has been given.
 */
export const InPopup = () => (
  <StyledButton
    label="Open a warehouse"
    onClick={() => ViewPopupService.showPopup({ componentElement: <InWindow /> })}
  />
);
