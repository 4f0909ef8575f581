import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { HtmlContent } from '../../../components/display/HtmlContent';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import './texts';

/** Explains the field that searches the applicants' resumes. */
export const ResumeSearchTooltip = ({ children }: { children: ReactNode }) => (
  <ContextInfoWithTooltip
    text={<HtmlContent content={localize('reports.resumeSearchToolTip')} />}
    ariaLabel={localize('core.additionalInformation')}
    styleModifications={{ isCenterAlignItems: true }}
  >
    {children}
  </ContextInfoWithTooltip>
);
