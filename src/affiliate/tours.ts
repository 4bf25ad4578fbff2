/**
 * Lists what each tour asks for: a title, a picture and panels of targets. A target pairs the
 * goal, a text and not a number to count with, with the name of the answer's field that holds the
 * progress, so these names must match the server's. The first tour spells out its panels, while
 * the other two get one each from team(), which ends the field names in the channel's number:
 * channel 4 reads totalreseller4 and resellerOrder4.
 */
export type TourLocation = 'coxbazar' | 'india' | 'malaysia';

/** What has to be reached, and the answer's field that tells how much of it is. */
type Target = readonly [label: string, target: string, field: string];
/**
 * picture is a number because require() of an image yields an asset id in React Native.
 */
type Tour = {title: string; picture: number; panels: readonly {title: string; targets: readonly Target[]}[]};

/** The team's work in one channel; the fields end in its number. */
const team = (title: string, channel: number, [resellers, orders, customers, outletOrders, others]: readonly string[]) => ({
  title,
  targets: [
    ['রিসেলার (টিম থেকে)', resellers, `totalreseller${channel}`],
    ['রিসেলিং অর্ডার (টিম থেকে)', orders, `resellerOrder${channel}`],
    ['রিসেলিং পয়েন্টস (টিম থেকে)', orders, `resellerPoints${channel}`],
    ['আউটলেট কাস্টমার (টিম থেকে)', customers, `OutletCustomer${channel}`],
    ['আউটলেট থেকে অর্ডার (টিম থেকে)', outletOrders, `OutletOrder${channel}`],
    ['আউটলেট রেফার (টিম থেকে)', others, `OutletRefer${channel}`],
    ['ড্রাইভ প্যাক অর্ডার (টিম থেকে)', others, `DriveOrder${channel}`],
    ['রিচার্জ পয়েন্ট (টিম থেকে)', others, `rechargePoint${channel}`],
  ] as const,
});

/**
 * The Record makes a new TourLocation fail to compile until it has a tour here. In the lists given
 * to team() the order counts, and two of the five texts serve several rows: for india 8000 is the
 * goal of both orders and points, and the last one, 10, that of outlet referrals, drive packs and
 * recharge points alike.
 */
export const tours: Record<TourLocation, Tour> = {
  coxbazar: {
    title: 'কক্সবাজার ট্যুর প্লান',
    picture: require('../../assets/tours/coxbazar.webp'),
    panels: [
      {
        title: '👉 নিজে নিজে করতে হবে:',
        targets: [
          ['💢 রিসেলিং অর্ডার', '3 টি', 'ownresellerOrder'],
          ['💢 ড্রাইভ প্যাক অর্ডার', '2 টি', 'DriveOrder'],
          ['💢 রিচার্জ পয়েন্ট', '2 টি', 'rechargePoint'],
          ['💢 আউটলেট রেফার', '1 টি', 'OutletRefer'],
          ['💢 আউটলেট থেকে অর্ডার', '5 টি', 'OwnOutletOrder'],
        ],
      },
      {
        title: '👉 ১ম চ্যানেল থেকে:',
        targets: [
          ['💢 রিসেলার', '5 জন', 'totalreseller'],
          ['💢 রিসেলিং অর্ডার', '20 টি', 'resellerOrder'],
        ],
      },
      {
        title: '👉 ১ম, ২য় এবং ৩য় চ্যানেল মিলে:',
        targets: [
          ['💢 রিসেলার', '60 জন', 'totalresellerAll'],
          ['💢 রিসেলিং অর্ডার', '700 টি', 'resellerOrderAll'],
          ['💢 রিসেলিং পয়েন্ট', '700 টি', 'resellerPointsAll'],
          ['💢 আউটলেট রেফার', '20 টি', 'OutletReferAll'],
          ['💢 আউটলেট থেকে অর্ডার', '50 টি', 'outletorderAll'],
          ['💢 রিচার্জপয়েন্ট', '20 টি', 'rechargePointAll'],
          ['💢 ড্রাইভপ্যাক', '30 টি', 'DriveOrderAll'],
        ],
      },
    ],
  },
  india: {
    title: 'ইন্ডিয়া ট্যুর প্লান',
    picture: require('../../assets/tours/india.webp'),
    panels: [team('চ্যানেল-৪', 4, ['400 জন', '8000 টি', '75 জন', '400 টি', '10 টি'])],
  },
  malaysia: {
    title: 'মালয়েশিয়া ট্যুর প্লান',
    picture: require('../../assets/tours/malaysia.webp'),
    panels: [team('চ্যানেল-৫', 5, ['1500 জন', '30,000 টি', '200 জন', '1000 টি', '20 টি'])],
  },
};
