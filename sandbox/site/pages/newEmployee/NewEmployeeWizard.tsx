import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { LinearWizard } from '../../../../ui/platform/components/wizard/Wizard';
import type { WizardStepId } from '../../../../ui/platform/components/wizard/wizardStepRules';
import { useDirtyState } from '../../../../ui/platform/core/unsavedChanges/useDirtyState';
import {
  type AddedEmployee,
  addEmployee,
  checkNewEmployee,
  type NewEmployee,
  type WorkChoices,
} from '../../data/newEmployee';
import { explainRefusal } from '../../data/siteService';
import { FormMessages } from '../../parts/FormMessages';
import { useSavedForm } from '../../parts/useSavedForm';
import { StepFields } from './StepFields';
import { findStepOf, pickEntries, STEPS, type StepId } from './steps';
import './NewEmployeeWizard.css';
import './texts';

const createBlank = (): NewEmployee => ({
  first_name: '',
  last_name: '',
  email: '',
  phone: '',
  ein_id: null,
  job_id: null,
  hired_on: '',
  request_key: crypto.randomUUID(),
});

interface NewEmployeeWizardProps {
  choices: WorkChoices;
  /** Whether the first step is focused at once, since the button that opened it no longer exists. */
  isFocused: boolean;
  onAdded: (employee: AddedEmployee) => void;
}

/** The service checks the values of each step, and adds the employee at the end. */
export function NewEmployeeWizard({ choices, isFocused, onAdded }: NewEmployeeWizardProps) {
  const [{ step, isFromList }, setPlace] = useState<{ step: StepId; isFromList?: boolean }>({
    step: 'person',
  });
  const [done, setDone] = useState<readonly StepId[]>([]);
  const [blank] = useState(createBlank);
  const reopen = (id: StepId) => setDone((old) => old.filter((other) => other !== id));

  const send = async (entries: NewEmployee) => {
    if (step !== 'check') {
      await checkNewEmployee(pickEntries(entries, step));
      return entries;
    }
    try {
      onAdded(await addEmployee(entries));
    } catch (failure) {
      // Finds the step whose value the service refuses, such as an email address taken meanwhile.
      const wrong = findStepOf(explainRefusal(failure).fields);
      if (wrong) {
        reopen(wrong);
        setPlace({ step: wrong });
      }
      throw failure;
    }
    return entries;
  };
  const { data, refusal, change, save, isSaving, formProps } = useSavedForm(blank, send);
  useDirtyState(data !== blank);

  const finish = async () => {
    const isRight = await save();
    if (isRight) setDone((old) => [...old, step]);
    return isRight;
  };
  const goOn = async () => {
    const next = STEPS[STEPS.indexOf(step) + 1];
    if ((await finish()) && next) setPlace({ step: next });
  };
  const navigate = async ({ id }: { id: WizardStepId }) => {
    const wanted = STEPS.find((candidate) => candidate === id);
    if (!wanted || wanted === step) return;
    const isForward = STEPS.indexOf(wanted) > STEPS.indexOf(step);
    if (isForward && !done.includes(step) && !(await finish())) {
      throw new Error(`Something is wrong at the step "${step}".`);
    }
    setPlace({ step: wanted, isFromList: true });
  };

  const { ref: form } = formProps;
  const panel = useRef<HTMLDivElement>(null);
  const shown = useRef(isFocused ? undefined : step);
  useEffect(() => {
    const isNew = shown.current !== step;
    shown.current = step;
    // If the user opens a step in the list of steps, the focus stays in that list.
    if (!isNew || isFromList) return;
    // The panel is focused first, because the last step has no fields.
    panel.current?.focus();
    form.current?.focus();
  }, [step, isFromList, form]);

  const previous = STEPS[STEPS.indexOf(step) - 1];
  const getName = (id: StepId) => localize(`site.newEmployee.steps.${id}`);
  return (
    <LinearWizard
      steps={STEPS.map((id) => ({ id, name: getName(id), completed: done.includes(id) }))}
      selectedStepId={step}
      onNavigate={navigate}
      shouldFocusOnActiveStep={isFromList ?? false}
    >
      <FormControl {...formProps} onSubmit={goOn}>
        <div
          ref={panel}
          id={step}
          role="tabpanel"
          aria-label={getName(step)}
          tabIndex={-1}
          className="site-new-employee__step"
        >
          <StepFields
            key={step}
            step={step}
            choices={choices}
            refusal={refusal}
            entries={data}
            change={(part) => {
              change(part);
              reopen(step);
            }}
          />
        </div>
        <FormActions>
          <StyledButton
            primary
            label={localize(`site.newEmployee.${step === 'check' ? 'add' : 'next'}`)}
            aria-busy={isSaving}
            onClick={goOn}
          />
          {previous && (
            <StyledButton
              label={localize('site.newEmployee.back')}
              disabled={isSaving}
              onClick={() => setPlace({ step: previous })}
            />
          )}
        </FormActions>
        <FormMessages failures={refusal.others} />
      </FormControl>
    </LinearWizard>
  );
}
