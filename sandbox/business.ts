import {done, refused, withDeviceCode, withToken, type Answers} from './answers';

/** A payment from a wallet that a gateway has missed, as its payer reports it. */
type Report = {uid: number; trxId: string; bKashNumber: string; bKashAmount: string; image: string; shown: boolean};

/** What this area's answers remember. */
export const seedBusiness = () => ({reports: [] as Report[]});

/** The desk of those who sell voucher points, the business subscription, and what the professional dashboard asks. */
export const business: Answers = {
  'GET other/getVoucherAmount': ({query}) => done({amounts: query.type === 'nagad' ? [200, 500, 1000, 2000] : [100, 500, 1000, 5000]}),
  'POST cashpointpost?UddaktaBkashVoucherVerify': withDeviceCode(({state: {reports}, body}, {user}) => {
    const known = reports.find(({trxId}) => trxId === body.trxId);
    // Repeated because its answer was lost, it's the same report.
    if (known) return known.image === body.image ? done() : refused('This transaction was sent before');
    const {bKashNumber, trxId, bKashAmount, image} = body;
    reports.push({uid: user.id, bKashNumber, trxId, bKashAmount, image, shown: false});
    return done();
  }),
  'POST cashpointpost?UddaktaBkashVoucherUpload': withToken(({state, files: [file]}, {user}) => {
    const report = state.reports.find(({uid, image}) => uid === user.id && image === file?.name);
    if (!report) return refused('Image upload failed');
    report.shown = true;
    state.files[`voucher/${file.name}`] = file;
    return done({message: 'আপনার তথ্য পাঠানো হয়েছে। যাচাই শেষে পয়েন্টস যোগ হবে।'});
  }),
};
