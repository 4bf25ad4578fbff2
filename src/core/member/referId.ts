/** The id by which members know each other: on referrals, and as customer ID on QR codes. */
export const referId = ({id}: {id: number}) => Number(id) + 112233;
export const userIdOf = (shown: number | string) => Number(shown) - 112233;
