/** Inputs that the ways into the app share; their captions stand within them. */
export const mobileField = <Name extends string>(name: Name, hint: string) =>
  ({
    name,
    label: 'মোবাইল নাম্বার',
    quietLabel: true,
    icon: 'call-outline',
    kind: 'phone',
    rule: (number: string) => number.length === 11,
    hint,
  }) as const;

export const secretField = <Name extends string, Kind extends 'secret' | 'pin' = 'secret'>(
  name: Name,
  label: string,
  kind = 'secret' as Kind,
) => ({name, label, quietLabel: true, icon: 'lock-closed-outline', kind}) as const;
