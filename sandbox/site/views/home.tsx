import { HomePage } from '../pages/home/HomePage';
import { sitePage } from './sitePage';

export const home = sitePage(<HomePage />);
