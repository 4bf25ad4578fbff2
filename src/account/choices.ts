/** What can be chosen in the profile. The servers keep the English texts as they're shown. */
// prettier-ignore
export const choices = {
  gender: ['Male', 'Female', '3rd Gender'],
  religion: ['Islam', 'Hinduism', 'Buddhism', 'Christianity', 'Others'],
  bloodGroup: ['A(+)', 'A(-)', 'O(+)', 'O(-)', 'B(+)', 'B(-)', 'AB(+)', 'AB(-)', 'Not Identified'],
  marital: ['Married', 'Unmarried', 'Divorce'],
  education: ['Under SSC', 'SSC', 'HSC', 'Degree/Honours', 'Masters', 'MPhil', 'PHD'],
  profession: [
    'Private Job', 'Govt. Job', 'Teacher', 'Freelancer', 'Businessman', 'Doctor', 'Engineer', 'Lawyer', 'Banker', 'Journalist',
    'Web/App Developer', 'Grapic Designer', 'Interior Designer', 'Digital Marketer', 'Technicial', 'Laborer', 'Driver', 'Housewife',
    'Beautician', 'Chef', 'Shop Keeper', 'Delivery Man', 'Farmer', 'Enterpreneur', 'Networker', 'Artist', 'Sportsman', 'Politician',
    'Pharmacist', 'Others',
  ],
  incomeLevel: ['0-10000', '10001-25000', '25001-50000', '50001-100000', '100001-Above'],
  hobby: [
    'Writing', 'Learning', 'Fishing', 'Gardening', 'Shopping', 'Travelling', 'Sleeping', 'Cooking', 'Eating', 'Dancing', 'Painting',
    'Gaming', 'Exercising', 'Computing', 'Listening to Music', 'Watching TV', 'Family Time', 'Animal Care', 'Volunteer Work', 'Social Work',
  ],
  interest: ['Online Shopping', 'Online Business', 'Sports', 'Games', 'Facebook', 'Youtube', 'Google', 'Share Market', 'Crypto Currency', 'Forex Trading'],
  lifestyle: ['Health', 'Fitness', 'Wealth', 'Food', 'Entertainment', 'Culture', 'Religion', 'Simple Living', 'Digital Lifestyle', 'Modern Lifestyle'],
};
