import { StyledButton } from '../../buttons/StyledButton';
import './LookupPopupButtons.css';

export interface LookupPopupButton {
  /** The button's id, which is unique in its popup. */
  id: string;
  label: string;
  primary: boolean;
  onClick: () => void;
  /** Whether the button isn't one of the popup's own, but was added with `customButtonsConfig`. */
  isCustom?: boolean;
  /** The only screens on which the button is shown. */
  mode?: 'mobile' | 'desktop';
  isDisabled?: boolean;
  trackingId?: string;
}

/** The buttons at the end of a lookup's popup. */
export const LookupPopupButtons = ({ buttons = [] }: { buttons?: readonly LookupPopupButton[] }) =>
  buttons.map(({ id, label, primary, onClick, isDisabled, trackingId, mode }) => (
    <div key={id} className={`c-lookup-popup-button-wrapper ${mode ? `only-${mode}` : ''}`.trim()}>
      <StyledButton
        label={label}
        primary={primary}
        onClick={onClick}
        trackingId={trackingId}
        disabled={isDisabled}
      />
    </div>
  ));
