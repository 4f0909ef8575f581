import { useState } from 'react';
import { FormActions } from '../../components/buttonRows/FormActions';
import { StyledButton } from '../../components/buttons/StyledButton';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FormModel } from '../../forms/FormModel';
import type { FormNode } from '../../forms/pageModel';
import { FluentForm, type FluentFormProps } from './FluentForm';
import { VALIDATION_RULES } from './VALIDATION_RULES';

const text = (name: string, label: string) => build.newTextInput().setName(name).setLabel(label);

const buildRequisition = () => {
  const job = build
    .newWidget()
    .setName('job')
    .setLabel('job')
    .setFields([
      text('title', 'Job title')
        .setIsRequired(true)
        .addValidation(VALIDATION_RULES.STRING_VALIDATE_LENGTH({ max: 30 })),
      text('number', 'Number').setValue('JR-2041').setIsEditable(false),
      text('site', 'Site').setValue('Berlin'),
      build.newTextArea().setName('duties').setLabel('Duties').setIsWide(true),
      build
        .newFormGridItemComboLayout({ sameSize: true })
        .setFields([text('from', 'Hours from'), text('to', 'Hours to')]),
      build
        .newBasicAction()
        .setName('template')
        .setLabel('Take from a template')
        .setIsVisible(true),
    ]);
  const pay = build
    .newWidget()
    .setName('pay')
    .setLabel('pay')
    .setFields([
      text('grade', 'Pay grade').setIsRequired(true),
      build
        .newSection()
        .setName('bonus')
        .setLabel('Bonus')
        .setSelectionFieldName('hasBonus')
        .setFields([
          build.newHidden().setName('hasBonus').setValue(true),
          text('rate', 'Rate'),
          text('goal', 'Goal'),
        ]),
      build
        .newSimpleGroup()
        .setName('approval')
        .setLabel('Approval')
        .setFields([text('approver', 'Approved by')]),
    ]);
  const reason = build
    .newWidget()
    .setName('reason')
    .setLabel('reason')
    .setFields([
      build.newTextArea().setName('why').setLabel('Why is it needed?').setIsWide(true),
      build.newAddress({ layout: 2 }).setName('place').setLabel('Place').setIsWide(true),
    ]);
  return build.newForm().setWidgets([job, pay, reason]).resetDirty().toPlainObject();
};

function Requisition(look: Partial<FluentFormProps>) {
  const [model, setModel] = useState<FormNode>(buildRequisition);
  const check = () => {
    const form = new FormModel(model).validate().setIsErrorVisible().removeSuccessMessages();
    if (!form.hasErrors()) form.addMessages([{ message: 'The job is saved.', type: 'success' }]);
    setModel(form.toPlainObject());
  };
  return (
    <>
      <FluentForm
        isAllowedOwnScroll={false}
        {...look}
        fluentFormModel={model}
        onChangeFluentFormModel={setModel}
      />
      <FormActions>
        <StyledButton label="Save" primary onClick={check} />
      </FormActions>
    </>
  );
}

export const JobRequisition = () => <Requisition />;
export const InAnAccordion = () => <Requisition isAccordionView isShowExpandAllSections />;
