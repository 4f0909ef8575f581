import { localize } from '@tovu/i18n';
import { ExternalLink } from '../links/ExternalLink';
import './texts';

/** Where employers verify that a social security number belongs to a name. Set by the build. */
const origin = import.meta.env.VITE_SSN_VERIFICATION_ORIGIN;
export const SSN_VERIFICATION_LINK = origin ? `${origin}/RIL/SiView.action?LVL=7&URL=/RIL/bso` : '';

export const VerificationLink = ({ isBlock }: { isBlock?: boolean }) =>
  SSN_VERIFICATION_LINK && (
    <ExternalLink
      label={localize('employee.ssnvs.ssnvsLink')}
      link={SSN_VERIFICATION_LINK}
      modifiers={isBlock ? 'm-block' : undefined}
    />
  );
