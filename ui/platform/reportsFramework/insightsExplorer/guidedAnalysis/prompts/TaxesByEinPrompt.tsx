/*
 * Asks for an unemployment tax of one employer. The employer's field appears only if there are
 * several; otherwise the EIN from the first choice is used without asking. Taxes are listed by
 * employer, so selecting another one clears the tax.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { TaxPrompt } from '../../../../orvantis/contract/promptRecords';
import type { PromptInput } from './PromptInput';
import '../texts';

interface Chosen {
  ein: string;
  tax: string;
}

/** Selects a tax of one employer. The employer is identified by the EIN. */
export const TaxesByEinPrompt: PromptInput<TaxPrompt, Chosen> = {
  // The tax starts empty even if the employer has just one, so the user has to select it.
  getFirstChoice: ({ settings }) => ({ ein: String(settings.options[0]?.value ?? ''), tax: '' }),
  // The EIN alone is no answer: until a tax is selected, the result is ''.
  getAnswer: ({ ein, tax }) => (tax ? JSON.stringify({ ein, tax }) : ''),
  rules: { required: true },
  render: ({ prompt: { name, settings }, choice: { ein, tax }, isError, onChange }) => (
    <>
      {settings.options.length > 1 && (
        <SelectUnified
          name={`${name}-ein`}
          label={localize('reports.guidedAnalysis.selectEin')}
          options={settings.options}
          value={ein}
          required
          onChange={(chosen) => onChange(() => ({ ein: chosen, tax: '' }))}
        />
      )}
      <SelectUnified
        name={name}
        label={localize('reports.guidedAnalysis.selectUnemploymentTax')}
        options={settings.options.find(({ value }) => String(value) === ein)?.taxes}
        allowEmpty
        value={tax}
        required
        error={isError && !tax}
        onChange={(chosen) => onChange((now) => ({ ...now, tax: chosen }))}
      />
    </>
  ),
};
