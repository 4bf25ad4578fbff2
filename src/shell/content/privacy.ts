import {settings} from '../../settings';

/** The privacy policy. A blank line ends a paragraph, "# " begins a heading, and what stands between ** is bold. */
export const privacy = `
**Kivo (KIVO - DIGITAL BUSINESS PLATFORM):** This Privacy Policy covers the web site ${settings.contact.website} and every other site,
feature, app and online service of Kivo that links to it (together, the "Service"). It explains what information we collect when you
use the Service, how we use it, when we disclose it to others, and which choices you have.

By using the Service you consent to the collection, use and disclosure of information as this policy describes it. If you do not agree
with it, please do not use the Service. Not every feature that is mentioned here is offered at all times or to every user. Our Terms of
Service apply as well, and words that are defined there have the same meaning here.

Some sections begin with a short summary. It helps you find your way but does not replace the text after it, so please read the whole
policy.

# 1. INFORMATION COLLECTION

In short: we collect what you give us, what your use of the Service tells us, and what others tell us about you. You give us
information when you register, complete your profile, buy, sell, send money, apply for a role or write to us: for example your name,
your address, your mobile number and e-mail address, and the data that a payment needs. We also collect data about how the Service is
used and combine them over many users, so that they show how a feature does and not what one person did. When you add contacts to a
message room, we receive their names and numbers; please add only people who would agree to it. When an agency manages freelancers
through the Service, we collect information about the agency and about each freelancer who works for it.

**Personal Information:** Personal information is information that identifies you or can be used to reach you, such as your name,
photo, postal address, mobile number and e-mail address. If you allow it, it includes the position of your phone, which we use to show
you outlets, dealers and agents nearby, and the photos that you choose to add. You can refuse these permissions in your phone's
settings; the features that depend on them will then not work.

**Payment Information:** To pay you or to take a payment from you, we collect the details of the account that is used: a bank account,
a card, or a bKash, Rocket or other financial account. We keep records of your payments, withdrawals and point balances, as the law and
our accounts require.

**Identity Verification:** Before you can use some features, above all those that move money, we may ask you to prove who you are. For
this we collect your date of birth, your taxpayer number and copies of identity documents, such as your national ID card or a trade
licence. We use them to confirm your identity, to prevent fraud and to meet our legal duties.

**Our Audience:** The Service is meant for citizens of Bangladesh who are 18 years of age or older. We do not knowingly collect
personal information from anyone younger. If we learn that a child has given us personal information, we delete it.

**Non-Identifying Information and Usernames:** We also collect information that does not identify you by itself, such as your username,
your district, the kind of phone and the version of the app that you use, and the pages that you open. If we combine such information
with your personal information, we treat the combination as personal information for as long as it is combined. Your username is shown
to other users, so choose one that you are happy to show in public.

**Information Received From Others:** We may receive information about you from other users, for example when someone refers you, sends
you money or gives feedback about you, and from business partners such as payment services, couriers and providers of identity checks.
We may add it to what we already know about you and use it in the ways that this policy describes.

We and our partners use cookies and similar technologies to recognise you, to remember your settings, to keep the Service safe and to
understand how it is used.

**Cookies:** A cookie is a small file that a web site stores on your device. Persistent cookies stay there after you close your browser
and recognise you on your next visit. Session cookies end when you close the browser. Most browsers let you refuse or delete cookies;
some parts of the Service may then no longer work as they should.

**Web Beacons and Tracking Tags:** These are tiny pictures or pieces of code in a page or an e-mail message. They tell us that the page
or message was opened, and help us count visitors.

**Embedded Scripts:** An embedded script is program code that runs in a page while you use it and collects information about what you
do there, such as the links that you follow. We also use such scripts for security: they help us detect fraud, stolen accounts and
automated attacks.

How we respond to do-not-track signals

The Service does not respond to the do-not-track signals that some browsers send.

# 2. FEEDBACK

Users can give feedback about one another: ratings and comments about products, orders, deliveries and work. Feedback is public, and
others rely on it when they decide whom to buy from or work with. For this reason we remove it only rarely, for example when it is
unlawful, discloses private information or was plainly given to deceive.

# 3. USE AND RETENTION OF INFORMATION

In short: we use information to run the Service, to keep it safe and to make it better. We use it to create and manage your account; to
carry out your orders, payments, recharges and withdrawals; to confirm your identity; to answer your questions; to send you one-time
passwords, receipts and notices about your account; to tell you about offers, unless you have opted out; to settle disputes; to detect
and prevent fraud and misuse; to improve the Service; and to meet our legal duties. We keep your information for as long as your
account exists and afterwards for as long as we need it for these purposes or the law requires it. Then we delete it or remove
everything that identifies you.

# 4. SHARING AND DISCLOSURE OF INFORMATION

In short: we share information when the Service needs it, when the law requires it, and when you agree. We share it with other users as
far as a transaction needs it: a seller receives the name, address and number to which an order is delivered. We share it with
companies that work for us, such as payment services, couriers, message services and hosts; they may use it only for the work that we
give them. We disclose it when we believe in good faith that a law, a court or an authority requires it, or that it is necessary to
protect the rights, the property or the safety of our users, the public or Kivo. If you take part in a promotion, we may share your
information with the partners who hold it with us. If Kivo is merged, sold or reorganised, your information may pass to the new owner,
who remains bound by this policy until you are told otherwise. We may share information that does not identify you with anyone. Where
you have a choice about sharing, we ask you first, and you can take your consent back at any time for the future.

# 5. OUTSIDE ANALYTICS AND ADVERTISING

We may let other companies measure the use of the Service and show advertisements in it and elsewhere. These advertising vendors may
use cookies, web beacons and similar technologies to collect information about your visits to our sites and to others, so that the
advertisements match your interests. We do not give them your name, your mobile number or your payment information. You can opt out of
interest-based advertising in the settings of your phone or browser, and on the pages that many of these vendors offer for it.

# 6. YOUR CHOICES AND OPTING OUT

You decide which messages you want from us. You can switch off notifications in your phone's settings, and you can opt out of marketing
e-mail by following the instructions in any such message or by writing to us. Even then we will go on sending you messages about your
account, such as receipts, security notices and changes to our terms.

# 7. CHANGING YOUR INFORMATION AND CLOSING YOUR ACCOUNT

You can see and correct most of your personal information on your profile page. You can also ask us for a copy of the personal data
that we hold about you, or ask us to correct or delete them. If you want to close your account, write to us from the e-mail address or
the mobile number that belongs to it, and withdraw your balance first. After the account has been closed, we keep only what the law, an
open dispute or the prevention of fraud requires.

# 8. SECURITY

We take reasonable steps to protect your information against loss, misuse and unauthorised access. Only staff who need it for their
work may see it. Our web sites use encrypted transport: Transport Layer Security (TLS), the successor of Secure Sockets Layer (SSL),
and HTTP Strict Transport Security, which tells your browser to use encrypted connections only. No way of sending or storing data is
completely safe, however, and we cannot guarantee the security of your information. Please keep your password, your security PIN and
your one-time passwords to yourself. Our staff will never ask you for them.

# 9. LINKS TO OTHER SITES

The Service contains links to web sites and apps that we do not run, such as those of payment services, couriers and social networks.
This policy does not apply to them. They have policies of their own, and we are not responsible for what they do with your information.

# 10. CHANGES TO THIS POLICY

We may change this policy from time to time. The current version always stands here. If a change is material, we will tell you ahead of
time, by a notice in the Service or by a message to you, before it takes effect. If you go on using the Service after that, you accept
the changed policy.

# 11. CONTACTING US

If you have any questions about this Privacy Policy or about your information, please write to us at ${settings.contact.email}.
`;
