/*
 * Wraps the requisition page as the view for routes ending in `requisition`.
 */
import { RequisitionPage } from '../pages/requisition/RequisitionPage';
import { sitePage } from './sitePage';

export const requisition = sitePage(<RequisitionPage />);
