/*
 * Shows the share button, its popup and the titled QR codes with sample data. `openSharePopup` is
 * called during rendering but only returns a click handler, so no popup opens before a click.
 */
import { StyledButton } from '../buttons/StyledButton';
import { ShareButton } from './ShareButton';
import { TitledQRCode } from './TitledQRCode';

const row = { display: 'flex', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;
const link = 'https://secure.example.com/ta/acme.home#people/hours?week=2027-06-07';

/**
 * The last of the three pages adds 3,000 characters to its link (1,500 times "1,"), more than the
 * 2,953 bytes that a QR code can hold.
 */
export const ShareButtons = () => (
  <div style={row}>
    <ShareButton pages={[{ link, qrTitle: 'Hours' }]} />
    <StyledButton
      label="Share a view"
      onClick={ShareButton.openSharePopup([
        {
          link,
          qrTitle: 'Overtime in the warehouses',
          description: 'Whoever opens this link sees the view “Overtime” of the report “Hours”.',
        },
      ])}
    />
    <StyledButton
      label="Share three pages"
      onClick={ShareButton.openSharePopup([
        { link, tabName: 'Hours', qrTitle: 'Hours' },
        { link: `${link}&team=4`, tabName: 'My team', qrTitle: 'My team' },
        { link: `${link}&list=${'1,'.repeat(1500)}`, tabName: 'Selected people', qrTitle: '' },
      ])}
    />
  </div>
);

/**
 * Tries an empty, a short, a very wide and a non-Latin title. They also serve as keys, so they
 * must differ.
 */
export const Codes = () => (
  <div style={row}>
    {['', 'Gate 4', 'WWWWWWWWWWWWWWWWWWWW', 'Łódź, 倉庫 4'].map((title) => (
      <TitledQRCode key={title} link={link} title={title} />
    ))}
  </div>
);
