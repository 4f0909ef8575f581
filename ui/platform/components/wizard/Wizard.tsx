import { WizardComponent, type WizardProps } from './WizardComponent';
import {
  WizardContent,
  WizardFooter,
  WizardHeader,
  WizardRightPanel,
  WizardSmallSubtitle,
  WizardSubtitle,
} from './wizardSlots';
import { flattenLinearSteps, flattenSteps } from './wizardStepRules';

/** Its owner says which steps may be opened before they are done. */
export const Wizard = (props: WizardProps) => (
  <WizardComponent
    {...props}
    plainSteps={flattenSteps(props) ?? []}
    modifications={{ hasStepConnection: false }}
  />
);
Wizard.Header = WizardHeader;
Wizard.Subtitle = WizardSubtitle;
Wizard.SmallSubtitle = WizardSmallSubtitle;
Wizard.Footer = WizardFooter;
Wizard.Content = WizardContent;
Wizard.RightPanel = WizardRightPanel;

/** Each step opens the next once it is done. It takes the slots of `Wizard`. */
export const LinearWizard = (props: WizardProps) => (
  <WizardComponent
    {...props}
    plainSteps={flattenLinearSteps(props)}
    modifications={{ hasStepConnection: true }}
  />
);
