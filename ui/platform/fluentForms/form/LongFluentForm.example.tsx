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

/** Each key checks all of them. */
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

// `npm run bench` runs and prints these.
Object.assign(window, {
  measurements: {
    'Typing among 300 fields that the service describes': async () => {
      // The first key shows once what all others lack.
      await measureTyping('task-150', 'W');
      return measureTyping('task-150', 'arehouse 4, early shift with Amélie');
    },
  },
});
