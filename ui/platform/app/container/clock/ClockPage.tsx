import { Spinner } from '../../../components/display/Spinner';
import { withThemedStyles } from '../../../components/theming/withThemedStyles';
import { joinClassNames } from '../../../core/react/classNames';
import type { UserConfig } from '../../../core/user/UserConfig';
import { ClockHeader } from './ClockHeader';
import { ClockWidget } from './ClockWidget';
import { useClock } from './useClock';
import './ClockPage.css';

interface ClockPageProps {
  userConfig: UserConfig;
  status?: string;
  className?: string;
}

function ClockView({ userConfig, status, className }: ClockPageProps) {
  const { records, ...actions } = useClock(userConfig);
  const { companyLogo, userPicture } = records ?? {};
  return (
    <div className={joinClassNames('context offline-punches', className)}>
      <div id="_layout" className="layout">
        <ClockHeader
          user={userConfig.user}
          status={status}
          companyLogo={companyLogo}
          userPicture={userPicture}
        />
        <main id="_feature" aria-labelledby="feature-title">
          {records ? (
            <ClockWidget userConfig={userConfig} records={records} {...actions} />
          ) : (
            <Spinner size={5} />
          )}
        </main>
      </div>
    </div>
  );
}
ClockView.displayName = 'ClockPage';

/** The punch clock of a phone that can't reach the company's site. */
export const ClockPage = withThemedStyles<object>(
  ({ theme }) => theme.main?.primaryColor && `.head { background: ${theme.main.primaryColor}; }`,
)(ClockView);
