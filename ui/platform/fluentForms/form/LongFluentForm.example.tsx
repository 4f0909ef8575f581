import { useState } from 'react';
import { measureTyping } from '../../components/formControls/measureTyping.example';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import type { FormNode } from '../../forms/pageModel';
import { FluentForm } from './FluentForm';

const NUMBERS = Array.from({ length: 300 }, (_, index) => index + 1);

const buildForm = () =>
  build
    .newForm()
    .setWidgets([
      build
        .newWidget()
        .setName('tasks')
        .setLabel('tasks')
        .setFields(
          NUMBERS.map((number) =>
            build
              .newTextInput()
              .setName(`task-${number}`)
              .setLabel(`Task ${number}`)
              .setIsRequired(true),
          ),
        ),
    ])
    .setIsErrorVisible()
    .toPlainObject();

/** Each key press validates all fields. */
export function ThreeHundredRequiredFields() {
  const [model, setModel] = useState<FormNode>(buildForm);
  return (
    <FluentForm
      isAllowedOwnScroll={false}
      fluentFormModel={model}
      onAction={() => {}}
      onChangeFluentFormModel={(next) => setModel(next)}
    />
  );
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'Typing among 300 fields that the service describes': async () => {
      // Leaves out the first key press, which also renders the errors of all other fields.
      await measureTyping('task-150', 'W');
      return measureTyping('task-150', 'arehouse 4, early shift with Amélie');
    },
  },
});
