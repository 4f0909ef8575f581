import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { HtmlContent } from '../../../components/display/HtmlContent';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import './texts';

/** Explains the field that searches the applicants' resumes. */
export const ResumeSearchTooltip = ({
  children,
  styleModifications = { isCenterAlignItems: true },
}: Pick<ComponentProps<typeof ContextInfoWithTooltip>, 'children' | 'styleModifications'>) => (
  <ContextInfoWithTooltip
    text={<HtmlContent content={localize('reports.resumeSearchToolTip')} />}
    ariaLabel={localize('core.additionalInformation')}
    styleModifications={styleModifications}
  >
    {children}
  </ContextInfoWithTooltip>
);
