import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

const { APP_NAME } = flavourConstants;

export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  const us = publisher.name || `quem publica o ${APP_NAME}`;
  const writeToUs = publisher.contact
    ? `Escreva para nós: ${publisher.contact}`
    : `Escreva para quem publica o ${APP_NAME}. A página do app na sua loja diz como.`;
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Tempo: um serviço de meteorologia recebe o lugar para o qual você consulta o tempo.'],
    [
      outsideServices.geocoding.address,
      'Lugares: um serviço de mapas recebe o nome da cidade que você escolhe, para encontrá-la.',
    ],
    [
      outsideServices.textDetection.address,
      'Palavras em fotos: quando você lê uma embalagem ou um rótulo de alimento, um serviço lê essa foto. Suas outras fotos nunca vão para lá.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: se você o conectar, lemos dele o que você escolher. Nada do seu diário vai para lá.',
    ],
    [
      true,
      'Entrar com Google, Apple ou Facebook: se você fizer isso, eles ficam sabendo que você usa este app e nos dizem seu nome e seu e-mail.',
    ],
    [
      monitoring.address,
      'Como o app é usado: um serviço recebe quais páginas você abre, quantos registros de cada tipo você faz, quais autoavaliações você começa, se você guarda sintomas ou condições de saúde, quanto tempo as coisas demoram, o que deu errado e por que motivo você apaga sua conta, com o número da sua conta, sua idade, seu gênero, seu país e sua cidade. Ele nunca recebe o que seus registros dizem.',
    ],
    [
      debugWebhook,
      'Falhas: quando algo falha, nossa equipe recebe um aviso curto com o número da sua conta, seu país e o tipo de telefone. Se você apagar sua conta e nos contar por quê, ela também lê isso.',
    ],
    [
      true,
      'Mapas: quando você toca em um endereço para achar o caminho, os mapas do seu telefone recebem esse endereço.',
    ],
    [
      outsideServices.storeVersions,
      'Atualizações: um serviço nos diz qual versão a loja do seu telefone oferece. Ele não fica sabendo nada sobre você.',
    ],
    [
      true,
      'As mensagens da sua rede de apoio chegam pelo serviço de notificações do fabricante do seu telefone.',
    ],
    [
      outsideServices.exercisePictures,
      'As imagens dos exercícios vêm de outro servidor. Ele vê o endereço de internet do seu telefone.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formulários: quando você escreve para nós, o formulário recebe o número da sua conta, o modelo do seu telefone e a versão do app.',
    ],
    [
      pages.exitSupport,
      'Ajuda antes de você apagar sua conta: esse formulário recebe também seu endereço de e-mail.',
    ],
  ];
  return {
    terms: [
      {
        paragraphs: [
          `O ${APP_NAME} é um diário para a sua saúde, oferecido por ${us}. Estas são as regras de uso. Ao criar uma conta, você concorda com elas.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'O app é gratuito. Não há nada para comprar nele, por isso não há nada para reembolsar.',
          'Os planos prontos também são gratuitos.',
          'O que você pede a uma farmácia ou marca com um terapeuta fica entre você e eles. Valem as regras de reembolso deles.',
          `Os links marcados com “${t.partner_offer}” levam a empresas que nos pagam quando alguém se torna cliente delas. Você não paga mais por isso.`,
          `Se você acha que este app fez uma cobrança: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Dois cookies mantêm sua sessão aberta. “ci_session” termina com o navegador, “remember” fica por um ano. Os dois somem quando você sai da conta.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Nenhum. Não usamos nenhum cookie que meça o que você faz.',
          'Páginas de terceiros que você abre a partir do app podem usar seus próprios cookies.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'O app não é um médico. Ele ajuda você a lembrar e a perceber coisas, mas não pode dizer o que você tem nem o que deve tomar. Fale com seu médico antes de mudar um tratamento. Um lembrete pode falhar: um telefone pode estar desligado, sem som ou quebrado. Se esquecer uma dose puder fazer mal a você, tenha uma segunda forma de lembrar. Em uma emergência, ligue para o número de emergência local.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Fazemos o app com cuidado, mas não podemos prometer que ele sempre funcione e nunca erre. Por danos, respondemos como diz a lei do lugar onde você mora. Nada nesta página tira um direito que a lei dá a você.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'O que você escreve é seu. Podemos guardá-lo e mostrá-lo a você e a quem você escolher, e para mais nada.',
          'Não conte sua senha a ninguém. Quem a souber pode ler seu diário.',
          'Registre dados de outras pessoas só se elas concordarem ou se você for responsável por elas.',
          'Quando você torna um plano público, outras pessoas podem copiá-lo. Não inclua nada que possa dizer quem você ou outras pessoas são.',
          'Não use o app para fazer mal a ninguém e não tente chegar ao que é dos outros.',
          'Se você quebrar estas regras de propósito e alguém nos responsabilizar por isso, você arca com o custo, até onde a lei permitir.',
          `Você pode sair quando quiser: abra ${t.more}, toque no seu nome e depois em ${t.deactivateaccount}.`,
          `Uma nova versão do app pode trazer novas regras. Esta página sempre mostra as da versão que você tem. Alguma pergunta? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Seu diário é seu. Nós o guardamos para que você o tenha em todos os seus aparelhos e possa compartilhá-lo com quem escolher. Não o vendemos. Responsável: ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Tudo o que diz algo sobre você. Nós guardamos:',
          '• sua conta: nome, e-mail, idade, gênero, país e imagem, na medida em que você os deu\n• o que você registra: medicamentos, sintomas, medidas, refeições, sono, humor, ciclo, notas, fotos e todo o resto\n• seus planos, lembretes, consultas e outros dados de saúde\n• quem está na sua rede de apoio e o que pode ver',
          'Isso fica guardado no seu telefone, para que o app funcione sem internet, e na sua conta no nosso serviço. As exportações ficam no telefone em que você as fez.',
          'Os contatos, o calendário, a câmera e os dados de saúde do seu telefone ficam fechados até você permitir. Dos seus contatos, pegamos só o que você escolher.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Quem é jovem demais para decidir isto por conta própria, pela lei do lugar onde mora, precisa do consentimento do pai ou da mãe. Os pais podem criar um plano para o filho na própria conta.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Algumas coisas precisam de um serviço de fora. Cada um recebe só o que está dito aqui:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'É o próprio telefone que toca seus lembretes. Nenhum serviço de fora fica sabendo deles.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Quem vê seu diário: você e as pessoas da sua rede de apoio, até onde você permitir. Você pode mudar isso quando quiser em ${t.more}, ${t.careteam}. Um prestador de cuidados cujo plano você começa só o vê se você concordar. Quem souber seu nome de usuário pode ver uma página com seu nome, sua imagem e os planos que você tornou públicos.`,
          `Leve-o com você: abra ${t.reports}, escolha um período de até dois meses, toque em ··· no alto e depois em “${t.export_logs}”. Você recebe uma tabela com seus registros desses dias.`,
          `Peça que seja apagado: abra ${t.more}, toque no seu nome e depois em “${t.deactivateaccount}”. Isso apaga sua conta com tudo o que está nela, do nosso serviço e do seu telefone.`,
          `Você pode nos perguntar o que sabemos sobre você e pedir que seja corrigido ou apagado. ${writeToUs}`,
        ],
      },
    ],
  };
};
