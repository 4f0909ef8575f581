/*
 * Shows both banners; the numbers are ids of shared content.
 */
import { GlobalMessage } from './GlobalMessage';

export const OfferedRole = () => <GlobalMessage messageType="USER_ROLE_OPT_IN" />;

export const SharedContent = () => (
  <GlobalMessage messageType="SHARED_CONTENT" messageParams={[12, 15]} />
);
