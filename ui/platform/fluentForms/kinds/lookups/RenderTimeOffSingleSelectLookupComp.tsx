/*
 * Connects the time-off lookup to a form field by handing it the field's input and a fixed choice
 * of settings.
 */
import type { ComponentProps } from 'react';
import { TimeOffSingleSelectLookup } from '../../../components/lookups/entities/EntityLookups';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { READ_ONLY_FORMATTERS } from '../../frame/readOnlyFormatters';

/**
 * The types are taken from the lookup's own props, so a prop that is renamed there causes a type
 * error here.
 */
type LookupProps = ComponentProps<typeof TimeOffSingleSelectLookup>;
type Settings = Pick<
  LookupProps,
  | 'isShowFullPathColumn'
  | 'isRequestable'
  | 'onlyRequestable'
  | 'durationType'
  | 'isConfidentialVisible'
> & {
  /** The employee whose types of time off are listed. */
  account_id?: LookupProps['accountId'];
};

export const RenderTimeOffSingleSelectLookupComp = buildFieldComponent<
  LookupProps['value'],
  Settings
>({
  name: 'RenderTimeOffSingleSelectLookupComp',
  formatReadOnlyValue: READ_ONLY_FORMATTERS.DEFAULT,
  // `account_id` is the only setting that changes its name. The settings follow the spread, so
  // they win over props of the same name in `input`.
  Component: ({ input, settings }) => (
    <TimeOffSingleSelectLookup
      {...input}
      accountId={settings.account_id}
      isShowFullPathColumn={settings.isShowFullPathColumn}
      isRequestable={settings.isRequestable}
      onlyRequestable={settings.onlyRequestable}
      durationType={settings.durationType}
      isConfidentialVisible={settings.isConfidentialVisible}
    />
  ),
});
