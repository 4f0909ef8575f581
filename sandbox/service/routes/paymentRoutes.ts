/*
 * Makes up bank details from the account's id alone, so the same id gives the same answer each
 * time.
 */
import { Router } from 'express';

/** Bank accounts of payees. Every fifth account loads slowly, every third one has a warning. */
export function paymentRoutes() {
  const router = Router();
  router.get('/ui/payment-warehouse/receiving-bank-info/:id', async (request, response) => {
    // Text that isn't a number, and 0, fall back to account 1.
    const id = Number.parseInt(request.params.id, 10) || 1;
    // Id 12 shows both special cases: 12 % 5 is 2, so it waits 3 seconds, and 12 % 3 is 0, so it
    // has a warning and no account number. Its routing number is 21000444, padded to "021000444".
    if (id % 5 === 2) await new Promise((resolve) => setTimeout(resolve, 3000));
    const isDoubtful = id % 3 === 0;
    response.json({
      messages: isDoubtful
        ? [{ severity: 'WARN', text: 'This bank has a new routing number. Check it.' }]
        : [],
      routing_num: String(21_000_000 + id * 37).padStart(9, '0'),
      account_num: isDoubtful ? '' : String(4_400_120 + id * 911),
      account_type: id % 2 ? '1' : '2',
      name: `Halden account ${id}`,
    });
  });
  return router;
}
