import { Page } from './Page';

export const LoadingPage = () => <Page isLoading />;
