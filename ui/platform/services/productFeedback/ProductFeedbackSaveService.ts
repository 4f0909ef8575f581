/*
 * Posts the feedback on a page unchanged, without any request options of its own.
 */
import { BaseService } from '../../core/http/BaseService';
import type { PageFeedback } from './productFeedbackRecords';

const client = new BaseService();

export const ProductFeedbackSaveService = {
  saveFeedback: (feedback: PageFeedback) => client.post('/ui/product-feedback', feedback),
};
